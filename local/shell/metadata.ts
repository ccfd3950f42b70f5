import type { GetFacetsQuery } from '../../src/data/catalogue/generated';
import { brandOfFacet, categoryOfFacet, tagOfFacet } from '../catalogue/facets';
import { offeredIn } from '../catalogue/productFilter';
import { listProducts } from '../catalogue/productList';
import { commerceGender } from '../commerce/commerceProduct';
import { DEPARTMENTS } from '../data/types';
import type { LocalCategory, LocalDepartment, LocalLanguage, LocalShop } from '../data/types';

function byDepartment<Value>(
  valueOf: (department: LocalDepartment) => Value,
): Record<string, Value> {
  return Object.fromEntries(
    DEPARTMENTS.map((department) => [commerceGender(department), valueOf(department)]),
  );
}

export function createBrandMetadata(shop: LocalShop) {
  return byDepartment((department) =>
    shop.brands
      .filter(({ departments }) => departments.includes(department))
      .map(({ id, name, seoKeyword }) => ({ id, name, seoKeyword })),
  );
}

export function createCategoryMetadata(shop: LocalShop, language: LocalLanguage) {
  const toRecord = ({ id, name, seoKeyword, children }: LocalCategory): object => ({
    id,
    name: name[language],
    seoKeyword,
    children: children.map(toRecord),
  });
  return byDepartment((department) => shop.categories[department].map(toRecord));
}

type Facets = NonNullable<NonNullable<GetFacetsQuery['getFacets']>['metadata']>;

/** The filters of each department, as the JSON text that the shell gets from the catalogue. */
export function createFacetMetadata(shop: LocalShop, country: string) {
  return byDepartment((department) => {
    const { metadata } = listProducts(shop, {
      first: 0,
      with: { country },
      where: [offeredIn(country, department)],
    });
    return JSON.stringify({
      data: {
        getFilters: {
          metadata: {
            brands: metadata.brands().map(brandOfFacet),
            categories: metadata.categories().map(categoryOfFacet),
            colors: metadata.colors(),
            sizes: metadata.sizes(),
            tags: metadata.tags().map(tagOfFacet),
          } satisfies Record<keyof Facets, unknown>,
        },
      },
    });
  });
}
