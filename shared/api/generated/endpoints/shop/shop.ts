/*
 * Describes the shop's catalogue and orders and defines the requests for both its customers and
 * its administrators. Customer queries for categories, products and own orders declare typed
 * answers, with paths naming the fields handed to the answer helpers. Single products and the
 * admin queries give no answer type. The admin requests repeat one pattern for categories,
 * products and promos: list and create share an address, while read, update and delete add an id.
 * Orders differ there, as an administrator can read them and set their status.
 */
import type { PaginatedList } from '@/shared/api/envelope';
import { bareList, barePage } from '@/shared/api/promised-answer';
import { defineMutation, defineQuery, type } from '@/shared/api/rest-operation';

/** The server sends money as a number or as decimal text. */
export type ShopAmount = number | string;

/**
 * Both fields are also named in the paths of the category query, so they must be renamed together.
 */
export type ShopCategory = { id: string; name: string };

/** How the storefront dresses a product up. */
export type ShopCardMetadata = {
  badges?: string[];
  /** The icon of the feature with the same index. */
  featureIcons?: string[];
  /**
   * Null or absent means no offer. When there is one, both ends of its period are required and
   * only the title may be missing.
   */
  offer?: { title?: string; startsAt: string; endsAt: string } | null;
};

/** What a product of the catalogue and one in the cart have in common. */
export type ShopProductDetails = {
  name: string;
  /** HTML. */
  description?: string | null;
  shortDescription?: string | null;
  /**
   * May be text, so convert it before arithmetic: `'10.50' + 5` gives `'10.505'`, and `'9' > '10'`
   * is true.
   */
  price: ShopAmount;
  originalPrice?: ShopAmount | null;
  currency?: string | null;
  /**
   * The type does not tie this flag to `recurringPeriod`, which may be missing or null even when
   * the flag is true.
   */
  isRecurring: boolean;
  /** "monthly" or "yearly" for a subscription. */
  recurringPeriod?: string | null;
  /**
   * Position matters: `features[2]` goes with `featureIcons[2]` of the card metadata, so filtering
   * or sorting one list alone shifts the icons.
   */
  features?: string[] | null;
};

export type ShopProduct = ShopProductDetails & {
  /**
   * Kept out of `ShopProductDetails`, so another type built on those details has to bring its own
   * identifier.
   */
  id: string;
  /** Free-form; its `card` should be a `ShopCardMetadata`. */
  metadata?: unknown;
  /**
   * Holds the name alone; the `categoryId` of the product filter has to come from a
   * `ShopCategory`.
   */
  category?: { name: string } | null;
};

/**
 * Serves both as the state of an order and as the filter in `ShopOrdersParams`, so a new member
 * appears in both. The union does not exist at run time, so a `switch` over a server value still
 * needs a default branch.
 */
export type OrderStatus =
  | 'pending'
  | 'processing'
  | 'in_progress'
  | 'completed'
  | 'delayed'
  | 'failed'
  | 'cancelled'
  | 'refunded';

export type ShopOrderItem = {
  id: string;
  /**
   * This and `product` may both be empty, so a display needs a last fallback of its own.
   */
  productName: string | null;
  product?: { name: string } | null;
  quantity: number;
  productPrice: ShopAmount;
  totalPrice: ShopAmount;
};

export type ShopOrder = {
  id: string;
  orderNumber: string;
  status: OrderStatus;
  createdAt: string;
  /**
   * This and the three amounts below may each be a number or text, even within one order; convert
   * them one by one before summing or comparing.
   */
  totalAmount: ShopAmount;
  subtotalAmount: ShopAmount;
  discountAmount: ShopAmount;
  bonusAmount: ShopAmount;
  /**
   * Null rather than absent: the key is required, so a test for `undefined` alone misses an order
   * without a coupon.
   */
  couponCode: string | null;
  paymentMethod: string | null;
  notes: string | null;
  /** The support chat about this order. */
  supportTicketId: string | null;
  /**
   * Has the same name as the list of the page that holds the orders, which matters when reading
   * the paths of the orders query.
   */
  items: ShopOrderItem[];
};

export type ShopProductsParams = {
  search?: string;
  limit?: number;
  /**
   * The one sort key the type allows for products; orders sort by creation or update time instead.
   */
  sort?: 'sortOrder';
  order?: 'ASC' | 'DESC';
  categoryId?: string;
  page?: number;
};

export type ShopOrdersParams = {
  limit?: number;
  search?: string;
  /**
   * Takes a single status, not an array, so showing two states together needs two requests or
   * filtering afterwards.
   */
  status?: OrderStatus;
  sort?: 'createdAt' | 'updatedAt';
  order?: 'ASC' | 'DESC';
  page?: number;
};

/**
 * Declares no parameters, unlike the products and orders, which come in pages.
 */
export const {
  getUrl: getShopGetPublicCategoriesUrl,
  request: shopGetPublicCategories,
  getQueryKey: getShopGetPublicCategoriesQueryKey,
  getQueryOptions: getShopGetPublicCategoriesQueryOptions,
  useOperation: useShopGetPublicCategories,
} = defineQuery('/shop/categories', { answer: bareList<ShopCategory>('id', 'name') });

/**
 * In `items[].items?[]` the first `items` is the page's list and the second holds the lines of one
 * order. With two orders of three lines each, it reaches six elements.
 */
export const {
  getUrl: getShopGetMyOrdersUrl,
  request: shopGetMyOrders,
  getQueryKey: getShopGetMyOrdersQueryKey,
  getQueryOptions: getShopGetMyOrdersQueryOptions,
  useOperation: useShopGetMyOrders,
} = defineQuery('/shop/my-orders', {
  answer: barePage<PaginatedList<'items', ShopOrder>>('items[].id', 'items[].items?[]'),
  params: type<ShopOrdersParams>(),
});

/**
 * The path parameter is `orderId` here, not `id` as in the admin addresses. No body is declared,
 * so the order's id is all the declaration asks for.
 */
export const {
  getUrl: getShopProcessPaymentSuccessUrl,
  request: shopProcessPaymentSuccess,
  getMutationKey: getShopProcessPaymentSuccessMutationKey,
  getMutationOptions: getShopProcessPaymentSuccessMutationOptions,
  useOperation: useShopProcessPaymentSuccess,
} = defineMutation('shopProcessPaymentSuccess', 'POST', '/shop/orders/{orderId}/payment-success');

/**
 * Just the products' `id` is named in the paths; `name` and `price` rest on the type alone.
 */
export const {
  getUrl: getShopGetPublicProductsUrl,
  request: shopGetPublicProducts,
  getQueryKey: getShopGetPublicProductsQueryKey,
  getQueryOptions: getShopGetPublicProductsQueryOptions,
  useOperation: useShopGetPublicProducts,
} = defineQuery('/shop/products', {
  answer: barePage<PaginatedList<'items', ShopProduct>>('items[].id'),
  params: type<ShopProductsParams>(),
});

/**
 * The extra `slug` segment keeps this address apart from `/shop/products/{id}`, where the slug
 * would be read as an id.
 */
export const {
  getUrl: getShopGetPublicProductBySlugUrl,
  request: shopGetPublicProductBySlug,
  getQueryKey: getShopGetPublicProductBySlugQueryKey,
  getQueryOptions: getShopGetPublicProductBySlugQueryOptions,
  useOperation: useShopGetPublicProductBySlug,
} = defineQuery('/shop/products/slug/{slug}');

export const {
  getUrl: getShopGetPublicProductUrl,
  request: shopGetPublicProduct,
  getQueryKey: getShopGetPublicProductQueryKey,
  getQueryOptions: getShopGetPublicProductQueryOptions,
  useOperation: useShopGetPublicProduct,
} = defineQuery('/shop/products/{id}');

/**
 * Reads categories from the admin address, without the `ShopCategory` typing that the public query
 * has.
 */
export const {
  getUrl: getShopGetAdminCategoriesUrl,
  request: shopGetAdminCategories,
  getQueryKey: getShopGetAdminCategoriesQueryKey,
  getQueryOptions: getShopGetAdminCategoriesQueryOptions,
  useOperation: useShopGetAdminCategories,
} = defineQuery('/shop/admin/categories');

export const {
  getUrl: getShopCreateCategoryUrl,
  request: shopCreateCategory,
  getMutationKey: getShopCreateCategoryMutationKey,
  getMutationOptions: getShopCreateCategoryMutationOptions,
  useOperation: useShopCreateCategory,
} = defineMutation('shopCreateCategory', 'POST', '/shop/admin/categories', {
  body: type<object>(),
});

export const {
  getUrl: getShopGetAdminCategoryUrl,
  request: shopGetAdminCategory,
  getQueryKey: getShopGetAdminCategoryQueryKey,
  getQueryOptions: getShopGetAdminCategoryQueryOptions,
  useOperation: useShopGetAdminCategory,
} = defineQuery('/shop/admin/categories/{id}');

/**
 * The id goes into the path and the changes into the body, so the two are given separately.
 */
export const {
  getUrl: getShopUpdateCategoryUrl,
  request: shopUpdateCategory,
  getMutationKey: getShopUpdateCategoryMutationKey,
  getMutationOptions: getShopUpdateCategoryMutationOptions,
  useOperation: useShopUpdateCategory,
} = defineMutation('shopUpdateCategory', 'PUT', '/shop/admin/categories/{id}', {
  body: type<object>(),
});

export const {
  getUrl: getShopDeleteCategoryUrl,
  request: shopDeleteCategory,
  getMutationKey: getShopDeleteCategoryMutationKey,
  getMutationOptions: getShopDeleteCategoryMutationOptions,
  useOperation: useShopDeleteCategory,
} = defineMutation('shopDeleteCategory', 'DELETE', '/shop/admin/categories/{id}');

/**
 * Accepts any object as parameters, whereas a customer's own orders are filtered through
 * `ShopOrdersParams`.
 */
export const {
  getUrl: getShopGetAdminOrdersUrl,
  request: shopGetAdminOrders,
  getQueryKey: getShopGetAdminOrdersQueryKey,
  getQueryOptions: getShopGetAdminOrdersQueryOptions,
  useOperation: useShopGetAdminOrders,
} = defineQuery('/shop/admin/orders', { params: type<object>() });

export const {
  getUrl: getShopGetAdminOrderUrl,
  request: shopGetAdminOrder,
  getQueryKey: getShopGetAdminOrderQueryKey,
  getQueryOptions: getShopGetAdminOrderQueryOptions,
  useOperation: useShopGetAdminOrder,
} = defineQuery('/shop/admin/orders/{id}');

/**
 * Writes to a `status` address below the order. The body is any object, so `OrderStatus` does not
 * constrain the value at compile time.
 */
export const {
  getUrl: getShopUpdateOrderStatusUrl,
  request: shopUpdateOrderStatus,
  getMutationKey: getShopUpdateOrderStatusMutationKey,
  getMutationOptions: getShopUpdateOrderStatusMutationOptions,
  useOperation: useShopUpdateOrderStatus,
} = defineMutation('shopUpdateOrderStatus', 'PUT', '/shop/admin/orders/{id}/status', {
  body: type<object>(),
});

export const {
  getUrl: getShopGetAdminProductsUrl,
  request: shopGetAdminProducts,
  getQueryKey: getShopGetAdminProductsQueryKey,
  getQueryOptions: getShopGetAdminProductsQueryOptions,
  useOperation: useShopGetAdminProducts,
} = defineQuery('/shop/admin/products', { params: type<object>() });

/**
 * Shares its address with the admin product list; POST makes it a creation.
 */
export const {
  getUrl: getShopCreateProductUrl,
  request: shopCreateProduct,
  getMutationKey: getShopCreateProductMutationKey,
  getMutationOptions: getShopCreateProductMutationOptions,
  useOperation: useShopCreateProduct,
} = defineMutation('shopCreateProduct', 'POST', '/shop/admin/products', { body: type<object>() });

export const {
  getUrl: getShopGetAdminProductUrl,
  request: shopGetAdminProduct,
  getQueryKey: getShopGetAdminProductQueryKey,
  getQueryOptions: getShopGetAdminProductQueryOptions,
  useOperation: useShopGetAdminProduct,
} = defineQuery('/shop/admin/products/{id}');

export const {
  getUrl: getShopUpdateProductUrl,
  request: shopUpdateProduct,
  getMutationKey: getShopUpdateProductMutationKey,
  getMutationOptions: getShopUpdateProductMutationOptions,
  useOperation: useShopUpdateProduct,
} = defineMutation('shopUpdateProduct', 'PUT', '/shop/admin/products/{id}', {
  body: type<object>(),
});

export const {
  getUrl: getShopDeleteProductUrl,
  request: shopDeleteProduct,
  getMutationKey: getShopDeleteProductMutationKey,
  getMutationOptions: getShopDeleteProductMutationOptions,
  useOperation: useShopDeleteProduct,
} = defineMutation('shopDeleteProduct', 'DELETE', '/shop/admin/products/{id}');

export const {
  getUrl: getShopGetAdminPromosUrl,
  request: shopGetAdminPromos,
  getQueryKey: getShopGetAdminPromosQueryKey,
  getQueryOptions: getShopGetAdminPromosQueryOptions,
  useOperation: useShopGetAdminPromos,
} = defineQuery('/shop/admin/promos', { params: type<object>() });

export const {
  getUrl: getShopCreatePromoUrl,
  request: shopCreatePromo,
  getMutationKey: getShopCreatePromoMutationKey,
  getMutationOptions: getShopCreatePromoMutationOptions,
  useOperation: useShopCreatePromo,
} = defineMutation('shopCreatePromo', 'POST', '/shop/admin/promos', { body: type<object>() });

export const {
  getUrl: getShopGetAdminPromoUrl,
  request: shopGetAdminPromo,
  getQueryKey: getShopGetAdminPromoQueryKey,
  getQueryOptions: getShopGetAdminPromoQueryOptions,
  useOperation: useShopGetAdminPromo,
} = defineQuery('/shop/admin/promos/{id}');

export const {
  getUrl: getShopUpdatePromoUrl,
  request: shopUpdatePromo,
  getMutationKey: getShopUpdatePromoMutationKey,
  getMutationOptions: getShopUpdatePromoMutationOptions,
  useOperation: useShopUpdatePromo,
} = defineMutation('shopUpdatePromo', 'PUT', '/shop/admin/promos/{id}', { body: type<object>() });

export const {
  getUrl: getShopDeletePromoUrl,
  request: shopDeletePromo,
  getMutationKey: getShopDeletePromoMutationKey,
  getMutationOptions: getShopDeletePromoMutationOptions,
  useOperation: useShopDeletePromo,
} = defineMutation('shopDeletePromo', 'DELETE', '/shop/admin/promos/{id}');

/**
 * The transactions belong to one promo, so this query needs the promo's id in the path besides any
 * filter in the query string.
 */
export const {
  getUrl: getShopGetPromoTransactionsUrl,
  request: shopGetPromoTransactions,
  getQueryKey: getShopGetPromoTransactionsQueryKey,
  getQueryOptions: getShopGetPromoTransactionsQueryOptions,
  useOperation: useShopGetPromoTransactions,
} = defineQuery('/shop/admin/promos/{id}/transactions', { params: type<object>() });
