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
  /** What to ask beside the list's own variables for the page after this one, if there is any. */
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
      // Without a cursor the catalogue would begin anew.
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

/** So often a page without products is asked for, before the list goes on behind it. */
const EMPTY_ANSWERS = 3;

/** Whether a page that the one before has promised is there. */
export const hasArrived = <Page extends ProductPage<unknown, unknown>>(
  page: Page | undefined,
  emptyAnswers: number,
): page is Page => Boolean(page?.products.length || (page?.next && emptyAnswers >= EMPTY_ANSWERS));
