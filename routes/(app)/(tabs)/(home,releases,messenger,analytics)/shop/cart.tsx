export { CartScreen as default } from '@/modules/shop/components/cart-screen';
