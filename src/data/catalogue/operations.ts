// Written by scripts/generate.mjs.
import { catalogueEndpoint, createLazyQuery, createQuery } from '../operationFactory';
import * as documents from './generated';

export const useAutosuggestionQuery = createQuery(documents.AutosuggestionDocument, catalogueEndpoint);
export const useAutosuggestionLazyQuery = createLazyQuery(documents.AutosuggestionDocument, catalogueEndpoint);
export const useGetAllCountriesQuery = createQuery(documents.GetAllCountriesDocument, catalogueEndpoint);
export const useGetAllCountriesLazyQuery = createLazyQuery(documents.GetAllCountriesDocument, catalogueEndpoint);
export const useGetNewArrivalsProductsQuery = createQuery(documents.GetNewArrivalsProductsDocument, catalogueEndpoint);
export const useGetNewArrivalsProductsLazyQuery = createLazyQuery(documents.GetNewArrivalsProductsDocument, catalogueEndpoint);
export const useGetProductsQuery = createQuery(documents.GetProductsDocument, catalogueEndpoint);
export const useGetProductsLazyQuery = createLazyQuery(documents.GetProductsDocument, catalogueEndpoint);
export const useGetProductQuery = createQuery(documents.GetProductDocument, catalogueEndpoint);
export const useGetProductLazyQuery = createLazyQuery(documents.GetProductDocument, catalogueEndpoint);
export const useGetRelatedProductsQuery = createQuery(documents.GetRelatedProductsDocument, catalogueEndpoint);
export const useGetRelatedProductsLazyQuery = createLazyQuery(documents.GetRelatedProductsDocument, catalogueEndpoint);
export const useGetProductsFallbacksQuery = createQuery(documents.GetProductsFallbacksDocument, catalogueEndpoint);
export const useGetProductsFallbacksLazyQuery = createLazyQuery(documents.GetProductsFallbacksDocument, catalogueEndpoint);
export const useGetFacetsQuery = createQuery(documents.GetFacetsDocument, catalogueEndpoint);
export const useGetFacetsLazyQuery = createLazyQuery(documents.GetFacetsDocument, catalogueEndpoint);
export const useGetRecentlyViewedProductsQuery = createQuery(documents.GetRecentlyViewedProductsDocument, catalogueEndpoint);
export const useGetRecentlyViewedProductsLazyQuery = createLazyQuery(documents.GetRecentlyViewedProductsDocument, catalogueEndpoint);