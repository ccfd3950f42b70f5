import type { Subscription } from '../subscription';

type LinkKeywords = { readonly [languageCode: string]: string | undefined };

export type BrandRecord = { id: number; name: string; seoKeyword: LinkKeywords };

export type CategoryRecord = {
  id: number;
  name: string;
  seoKeyword: LinkKeywords;
  children?: readonly CategoryRecord[] | null;
};

/** All brands and categories of each department: "men", "women" and "everythingElse". */
export type AllCategoriesAndBrands = {
  brands: { readonly [department: string]: readonly BrandRecord[] | undefined };
  categories: { readonly [department: string]: readonly CategoryRecord[] | undefined };
};

/** The catalogue gateway's filter response for each department, as JSON text. */
export type RawMetadata = { men: string; women: string; everythingElse: string };

export type MetadataEventPayloads = {
  MetadataRefreshed: AllCategoriesAndBrands | null | undefined;
  RawMetadataRefreshed: RawMetadata | null | undefined;
};

export type CatalogueMetadata = {
  initialMetadata(): Promise<AllCategoriesAndBrands | null | undefined>;
  initialRawMetadata(): Promise<RawMetadata | null | undefined>;
  /** Requests new data, which arrives through the events. */
  updateMetadata(languageCode: string, countryCode: string): void;
  addListener<Name extends keyof MetadataEventPayloads>(
    name: Name,
    listener: (payload: MetadataEventPayloads[Name]) => void,
  ): Subscription;
};
