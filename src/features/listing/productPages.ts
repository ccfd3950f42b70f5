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
}: GetProductsQuery): ProductPage<ProductDetailsFragment, GetProductsQueryVariables> | undefined =>
  answer?.edges && {
    products: answer.edges.map(({ node }) => node),
    next: answer.pageInfo?.hasNextPage ? { after: answer.pageInfo.endCursor } : undefined,
  };

export const readPersonalizedPage = ({
  getProducts: answer,
}: PersonalizedQuery): ProductPage<ProductFragment, PersonalizedVariables> | undefined => {
  const { page, totalPages } = answer?.meta ?? {};
  return (
    answer?.collection && {
      products: answer.collection,
      next: page && page !== totalPages ? { page: page + 1 } : undefined,
    }
  );
};
