import type { Gender } from '../../base/enums';
import { FallbackType } from '../../data/catalogue/generated';
import type { ProductSummary } from '../../data/products/productSummary';
import { useCustomer } from '../../state/customer';
import { sortRedirects, toGender } from './departmentRedirects';
import { trendingOrder, useGetProducts, useGetProductsFallbacks } from './productQueries';
import type { SearchInput } from './useAutosuggestion';

export type DepartmentRedirect = { gender: Gender; products: ProductSummary[]; total: number };

type Proposed = { gender: string; count: number } | undefined;

const useRedirect = (proposed: Proposed, search: SearchInput) => {
  const gender = toGender(proposed?.gender);
  const { products, meta, loading } = useGetProducts({
    gender,
    sales: search.sales,
    take: 15,
    query: search.query,
    orderBy: trendingOrder,
    skip: !search.query || !gender || !proposed?.count,
  });
  const redirect: DepartmentRedirect | undefined =
    gender && products?.length ? { gender, products, total: meta?.total ?? 0 } : undefined;
  return { redirect, loading };
};

/** Products of other departments, for a search that finds nothing in the chosen one. */
export const useSearchCategoryRedirect = (search: SearchInput) => {
  const { preferredGender } = useCustomer();
  const { fallback, loading } = useGetProductsFallbacks({
    gender: search.gender,
    sales: search.sales,
    query: search.query,
    fallbacks: FallbackType.LatestArrivals,
    skip: !search.query,
  });
  const [secondary, tertiary] = sortRedirects(
    fallback?.genderRedirects ?? [],
    search.gender,
    preferredGender,
  );
  const first = useRedirect(secondary, search);
  const second = useRedirect(tertiary, search);
  return {
    hasDepartmentRedirect: Boolean(first.redirect ?? second.redirect),
    secondaryDepartmentRedirect: first.redirect,
    tertiaryDepartmentRedirect: second.redirect,
    loadingRedirects: loading || first.loading || second.loading,
  };
};
