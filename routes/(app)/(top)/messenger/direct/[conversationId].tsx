export { DirectChatScreen as default } from '@/modules/messenger/components/direct-chat-screen';
