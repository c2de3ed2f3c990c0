export { ShopScreen as default } from '@/modules/shop/components/shop-screen';
