export { default } from '@/routes/(app)/(tabs)/(home,releases,messenger,analytics)/shop/cart';
