export { PromoScreen as default } from '@/modules/promo/components/promo-screen';
