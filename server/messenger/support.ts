import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import { createPersonalSlice } from '@/server/core/slices';
import { seedSupportChats } from '@/server/messenger/seed-support-chats';
import type * as Support from '@/shared/api/generated/endpoints/support/support';

const getSupport = createPersonalSlice<{ chats: Support.SupportChat[] }>(() => ({ chats: [] }), {
  artist: () => ({ chats: seedSupportChats() }),
});

export const support: EndpointsOf<typeof Support> = {
  supportGetUserChats: get('/support/chats', ({ me }) => success({ chats: getSupport(me).chats })),
};
