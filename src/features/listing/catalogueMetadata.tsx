import { type PropsWithChildren, useEffect, useEffectEvent, useState } from 'react';

import { createBackoff } from '../../base/backoff';
import { createContext } from '../../base/createContext';
import type { Gender } from '../../base/enums';
import { genderToString } from '../../data/products/genders';
import { useLanguage } from '../../i18n/useLanguage';
import { catalogueMetadata } from '../../platform/catalogueMetadata';
import type { AllCategoriesAndBrands } from '../../platform/catalogueMetadata/contract';
import { useCountry } from '../../state/country';
import { useAfterFirstPicture } from '../home/useAfterFirstPicture';
import { type DepartmentFacets, type Facets, parseRawMetadata } from './departmentFacets';

type AllCategoriesAndBrandsState = {
  /** Undefined until the native shell has delivered it. */
  allCategoriesAndBrands: AllCategoriesAndBrands | undefined;
  allCategoriesAndBrandsFacets: (gender: Gender) => Facets | undefined;
  /** Requests the data now, without waiting for the first picture of the home page. */
  requestNow: () => void;
};

const { Provider, useContext } = createContext<AllCategoriesAndBrandsState>();

export const useAllCategoriesAndBrands = (): AllCategoriesAndBrandsState => {
  const state = useContext();
  const { requestNow } = state;
  useEffect(requestNow, [requestNow]);
  return state;
};

/**
 * In milliseconds. An unanswered request is repeated after this time, because the shell doesn't report
 * failures.
 */
const FIRST_DELAY = 5000;

type Delivered<Value> = Value | null | undefined;

/**
 * Calls `take` with the initial value and with each refreshed one. Ignores an initial value that arrives
 * after a refresh.
 */
const follow = <Value,>(
  initial: Promise<Delivered<Value>>,
  addListener: (listener: (refreshed: Delivered<Value>) => void) => { remove(): void },
  take: (value: Value) => void,
) => {
  let isFirst = true;
  const receive = (value: Delivered<Value>) => {
    if (!value) return;
    isFirst = false;
    take(value);
  };
  const subscription = addListener(receive);
  // If the initial call fails, the next refresh delivers the data.
  initial.then((value) => isFirst && receive(value)).catch(() => {});
  return () => {
    isFirst = false;
    subscription.remove();
  };
};

const useAllCategoriesAndBrandsState = (): AllCategoriesAndBrandsState => {
  const { country, isCountryHydrated } = useCountry();
  const { languageCode } = useLanguage();
  const [metadata, setMetadata] = useState<AllCategoriesAndBrands>();
  const [facets, setFacets] = useState<DepartmentFacets>({});
  const [isRead, setIsRead] = useState(false);
  const isFirstPictureThere = useAfterFirstPicture();
  const isWanted = isRead || isFirstPictureThere;

  /** Data for another language or country counts as missing. */
  const locale = `${languageCode} ${country}`;
  const [answered, setAnswered] = useState(locale);
  const handleAnswer = useEffectEvent(() => setAnswered(locale));

  useEffect(() => {
    if (!isWanted) return;
    const endings = [
      follow(
        catalogueMetadata.initialMetadata(),
        (listener) =>
          catalogueMetadata.addListener('MetadataRefreshed', (refreshed) => {
            if (refreshed) handleAnswer();
            listener(refreshed);
          }),
        setMetadata,
      ),
      follow(
        catalogueMetadata.initialRawMetadata(),
        (listener) => catalogueMetadata.addListener('RawMetadataRefreshed', listener),
        (raw) => {
          const parsed = parseRawMetadata(raw);
          setFacets((current) => ({ ...current, ...parsed }));
        },
      ),
    ];
    return () => endings.forEach((end) => end());
  }, [isWanted]);

  const isAsked = isWanted && isCountryHydrated;
  const ask = useEffectEvent(() => catalogueMetadata.updateMetadata(languageCode, country));
  useEffect(() => {
    if (isAsked) ask();
  }, [isAsked, languageCode, country]);

  const isComplete = Boolean(metadata && facets.men && facets.women && facets.everythingElse);
  const isMissing = isAsked && !(isComplete && answered === locale);
  useEffect(() => {
    if (!isMissing) return;
    const backoff = createBackoff(FIRST_DELAY);
    const fetchAgain = () => {
      ask();
      backoff.retry(fetchAgain);
    };
    backoff.retry(fetchAgain);
    return backoff.reset;
  }, [isMissing, locale]);

  return {
    allCategoriesAndBrands: metadata,
    allCategoriesAndBrandsFacets: (gender) => facets[genderToString(gender)],
    requestNow: () => setIsRead(true),
  };
};

export const AllCategoriesAndBrandsProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useAllCategoriesAndBrandsState()}>{children}</Provider>
);
