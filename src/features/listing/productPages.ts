import type {
  GetProductsQuery,
  GetProductsQueryVariables,
  ProductDetailsFragment,
} from '../../data/catalogue/generated';
import type {
  GetProductsQuery as PersonalizedQuery,
  GetProductsQueryVariables as PersonalizedVariables,
  ProductFragment,
} from '../../data/commerce/generated';

export type ProductPage<Product, Variables> = {
  products: readonly Product[];
  /** Additional variables for the request of the next page. Undefined after the last page. */
  next: Partial<Variables> | undefined;
};

export const readCataloguePage = ({
  products: answer,
}: GetProductsQuery):
  ProductPage<ProductDetailsFragment, GetProductsQueryVariables> | undefined => {
  const { hasNextPage, endCursor } = answer?.pageInfo ?? {};
  return (
    answer?.edges && {
      products: answer.edges.map(({ node }) => node),
      // Without a cursor, the catalogue would return the first page again.
      next: hasNextPage && endCursor ? { after: endCursor } : undefined,
    }
  );
};

export const readPersonalizedPage = ({
  getProducts: answer,
}: PersonalizedQuery): ProductPage<ProductFragment, PersonalizedVariables> | undefined => {
  const { page, totalPages } = answer?.meta ?? {};
  return (
    answer?.collection && {
      products: answer.collection,
      next: page && page < (totalPages ?? 0) ? { page: page + 1 } : undefined,
    }
  );
};

/** The list skips a page after this many answers without products. */
const EMPTY_ANSWERS = 3;

/** Whether the page counts as loaded: it has products, or the list skips it. */
export const hasArrived = <Page extends ProductPage<unknown, unknown>>(
  page: Page | undefined,
  emptyAnswers: number,
): page is Page => Boolean(page?.products.length || (page?.next && emptyAnswers >= EMPTY_ANSWERS));
