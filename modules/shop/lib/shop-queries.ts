import {
  getShopGetPublicProductsQueryKey,
  shopGetPublicProducts,
  type ShopProductsParams,
  useShopGetPublicCategories,
} from '@/shared/api/generated/endpoints/shop/shop';
import { usePagedList } from '@/shared/api/use-paged-list';

const PRODUCTS_PAGE_SIZE = 24;

export const useShopCategories = () => useShopGetPublicCategories();

/** The products of a category, or of all. Another one's rows stay until the first of the new ones have come. */
export function useShopProducts(categoryId: string | null) {
  const params: ShopProductsParams = {
    limit: PRODUCTS_PAGE_SIZE,
    sort: 'sortOrder',
    order: 'ASC',
    ...(categoryId && { categoryId }),
  };
  return usePagedList({
    queryKey: getShopGetPublicProductsQueryKey(params),
    list: 'items',
    pageSize: PRODUCTS_PAGE_SIZE,
    loadPage: ({ page, signal }) => shopGetPublicProducts({ ...params, page }, { signal }),
    select: (pages) => pages.flatMap(({ items }) => items),
    keepsRows: true,
  });
}
