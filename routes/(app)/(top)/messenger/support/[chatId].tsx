export { SupportChatScreen as default } from '@/modules/messenger/components/support-chat-screen';
