export { PaymentsScreen as default } from '@/modules/payments/components/payments-screen';
