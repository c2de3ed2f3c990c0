/*
 * Lists the tariff operations as data: the name of the operation, the method and address it should
 * send, and the params or data to call it with. The names match the request functions that the
 * tariffs endpoints export, so an operation renamed or moved there needs its row changed here.
 * Placeholders such as {userId} stand literally in the expected address.
 */
import type { OperationCase } from '@/shared/api/generated/endpoints/operation-case';

/**
 * Params show up in the address and data does not: { page: 2 } turns /tariffs into
 * /tariffs?page=2, while a row with data keeps its bare path.
 */
export const cases: OperationCase[] = [
  { name: 'tariffsCreate', sends: 'POST /tariffs', data: { any: 1 } },
  { name: 'tariffsFindAll', sends: 'GET /tariffs?page=2', params: { page: 2 } },
  { name: 'tariffsGetPublicPricing', sends: 'GET /tariffs/public/pricing' },
  { name: 'tariffsGetStats', sends: 'GET /tariffs/stats' },
  { name: 'tariffsGetDefault', sends: 'GET /tariffs/default' },
  { name: 'tariffsGetMyTariff', sends: 'GET /tariffs/my-tariff' },
  { name: 'tariffsGetMyEntitlements', sends: 'GET /tariffs/my-entitlements' },
  { name: 'tariffsGetMyTariffs', sends: 'GET /tariffs/my-tariffs' },
  { name: 'tariffsGetMyPrimaryArtists', sends: 'GET /tariffs/my-primary-artists' },
  { name: 'tariffsGetUserActiveTariff', sends: 'GET /tariffs/user/{userId}/active' },
  { name: 'tariffsGetPrimaryArtists', sends: 'GET /tariffs/user/{userId}/primary-artists' },
  {
    name: 'tariffsSetPrimaryArtists',
    sends: 'PUT /tariffs/user/{userId}/primary-artists',
    data: { any: 1 },
  },
  { name: 'tariffsFindOne', sends: 'GET /tariffs/{id}' },
  { name: 'tariffsUpdate', sends: 'PATCH /tariffs/{id}', data: { any: 1 } },
  { name: 'tariffsRemove', sends: 'DELETE /tariffs/{id}' },
  { name: 'tariffsAssignToUser', sends: 'POST /tariffs/assign/{userId}', data: { any: 1 } },
  { name: 'tariffsCancelUserTariff', sends: 'POST /tariffs/cancel/{userId}' },
  {
    name: 'tariffsUpdateUserTariff',
    sends: 'PATCH /tariffs/user-tariff/{userTariffId}',
    data: { any: 1 },
  },
  { name: 'tariffsCheckLimit', sends: 'GET /tariffs/check-limit/{limit}' },
  { name: 'tariffsCheckPermission', sends: 'GET /tariffs/check-permission/{permission}' },
];
