/*
 * Answers with the support chats kept on the caller's account, as a list under chats.
 */
import { success } from '@/server/core/answers';
import { type EndpointsOf, get } from '@/server/core/endpoint';
import type * as Support from '@/shared/api/generated/endpoints/support/support';

export const support: EndpointsOf<typeof Support> = {
  supportGetUserChats: get('/support/chats', ({ account }) =>
    success({ chats: account.supportChats }),
  ),
};
