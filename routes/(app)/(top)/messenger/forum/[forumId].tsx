export { ForumChatScreen as default } from '@/modules/messenger/components/forum-chat-screen';
