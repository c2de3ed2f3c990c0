export { MessengerScreen as default } from '@/modules/messenger/components/messenger-screen';
