/*
 * Declares the REST operations for knowledge articles and their tags, with reads as queries and
 * changes as mutations. The typed reads use the `bare` answer helpers and name the ids that
 * articles and tags carry. The category query and all the mutations declare no answer. Mutation
 * bodies are open objects, so the article and tag types describe what is read, not what is
 * written.
 */
import type { PaginatedList } from '@/shared/api/envelope';
import type { ImageRef } from '@/shared/api/image-url';
import { bareList, barePage, bareRecord } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/**
 * An id may be a string or a number, and `1 === '1'` is false, so bring both sides to one form
 * before comparing ids.
 */
export type KnowledgeTag = { id: string | number; name: string; color: string };

export type KnowledgeArticle = {
  id: string | number;
  title: string;
  /** HTML. */
  content: string;
  dateCreated: string;
  /**
   * Null when there is no image, independently of `headerImage`, so handle each on its own.
   */
  previewImage: ImageRef | null;
  headerImage: ImageRef | null;
  tags: KnowledgeTag[];
};

/**
 * The first type argument names the list key, which is why the answer paths start with `items`.
 */
export type KnowledgePage = PaginatedList<'items', KnowledgeArticle>;

export type KnowledgeParams = {
  search?: string;
  limit?: number;
  /**
   * Only `'desc'` can be passed; leaving the field out is the one alternative.
   */
  sort?: 'desc';
  /**
   * Follows the id type of `KnowledgeTag`, so strings and numbers may be mixed in one list.
   */
  tags?: KnowledgeTag['id'][];
  page?: number;
};

/**
 * The paths reach two levels down, to the id of each article and of each tag inside it. `repeated`
 * names the `tags` param, whose elements are sent as separate keys: `tags=a&tags=b`.
 */
export const {
  getUrl: getKnowledgeFindAllUrl,
  request: knowledgeFindAll,
  getQueryKey: getKnowledgeFindAllQueryKey,
  getQueryOptions: getKnowledgeFindAllQueryOptions,
  useOperation: useKnowledgeFindAll,
} = defineQuery('/knowledge', {
  answer: barePage<KnowledgePage>('items[].id', 'items[].tags?[].id'),
  params: type<KnowledgeParams>(),
  repeated: ['tags'],
});

/**
 * Filling `{id}` with `tags` or `categories` would produce the URL of another query below, so
 * those words cannot serve as article ids here.
 */
export const {
  getUrl: getKnowledgeFindOneUrl,
  request: knowledgeFindOne,
  getQueryKey: getKnowledgeFindOneQueryKey,
  getQueryOptions: getKnowledgeFindOneQueryOptions,
  useOperation: useKnowledgeFindOne,
} = defineQuery('/knowledge/{id}', { answer: bareRecord<KnowledgeArticle>('id', 'tags?[].id') });

/**
 * The answer is a plain list of tags, so `id` and `name` are given without a list prefix. `color`
 * is in the type but not among the paths.
 */
export const {
  getUrl: getKnowledgeGetAllTagsUrl,
  request: knowledgeGetAllTags,
  getQueryKey: getKnowledgeGetAllTagsQueryKey,
  getQueryOptions: getKnowledgeGetAllTagsQueryOptions,
  useOperation: useKnowledgeGetAllTags,
} = defineQuery('/knowledge/tags', { answer: bareList<KnowledgeTag>('id', 'name') });

/**
 * With no declared answer, the shape of a category is unknown to the compiler.
 */
export const {
  getUrl: getKnowledgeGetCategoriesUrl,
  request: knowledgeGetCategories,
  getQueryKey: getKnowledgeGetCategoriesQueryKey,
  getQueryOptions: getKnowledgeGetCategoriesQueryOptions,
  useOperation: useKnowledgeGetCategories,
} = defineQuery('/knowledge/categories');

export const {
  getUrl: getKnowledgeCreateUrl,
  request: knowledgeCreate,
  getMutationKey: getKnowledgeCreateMutationKey,
  getMutationOptions: getKnowledgeCreateMutationOptions,
  useOperation: useKnowledgeCreate,
} = defineMutation('knowledgeCreate', 'POST', '/knowledge', { body: type<object>() });

/**
 * The article id goes in the path and the changes in the body.
 */
export const {
  getUrl: getKnowledgeUpdateUrl,
  request: knowledgeUpdate,
  getMutationKey: getKnowledgeUpdateMutationKey,
  getMutationOptions: getKnowledgeUpdateMutationOptions,
  useOperation: useKnowledgeUpdate,
} = defineMutation('knowledgeUpdate', 'PATCH', '/knowledge/{id}', { body: type<object>() });

export const {
  getUrl: getKnowledgeRemoveUrl,
  request: knowledgeRemove,
  getMutationKey: getKnowledgeRemoveMutationKey,
  getMutationOptions: getKnowledgeRemoveMutationOptions,
  useOperation: useKnowledgeRemove,
} = defineMutation('knowledgeRemove', 'DELETE', '/knowledge/{id}');

export const {
  getUrl: getKnowledgeCreateTagUrl,
  request: knowledgeCreateTag,
  getMutationKey: getKnowledgeCreateTagMutationKey,
  getMutationOptions: getKnowledgeCreateTagMutationOptions,
  useOperation: useKnowledgeCreateTag,
} = defineMutation('knowledgeCreateTag', 'POST', '/knowledge/tags', { body: type<object>() });

/**
 * Here `{id}` is a tag id, although the placeholder has the same name as in the article paths.
 */
export const {
  getUrl: getKnowledgeUpdateTagUrl,
  request: knowledgeUpdateTag,
  getMutationKey: getKnowledgeUpdateTagMutationKey,
  getMutationOptions: getKnowledgeUpdateTagMutationOptions,
  useOperation: useKnowledgeUpdateTag,
} = defineMutation('knowledgeUpdateTag', 'PATCH', '/knowledge/tags/{id}', { body: type<object>() });

export const {
  getUrl: getKnowledgeRemoveTagUrl,
  request: knowledgeRemoveTag,
  getMutationKey: getKnowledgeRemoveTagMutationKey,
  getMutationOptions: getKnowledgeRemoveTagMutationOptions,
  useOperation: useKnowledgeRemoveTag,
} = defineMutation('knowledgeRemoveTag', 'DELETE', '/knowledge/tags/{id}');
