import {
  type PropsWithChildren,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
  useState,
} from 'react';

import { useLanguage } from '../../i18n/useLanguage';
import { catalogueMetadata } from '../../platform/catalogueMetadata';
import type { AllCategoriesAndBrands } from '../../platform/catalogueMetadata/contract';
import { useCountry } from '../../state/country';
import { createContext } from '../../state/createContext';
import type { Gender } from '../../state/enums';
import { genderToString } from '../../state/genders';
import { useConnection } from '../../state/useConnection';
import { useAfterFirstPicture } from '../home/useAfterFirstPicture';
import { type DepartmentFacets, type Facets, parseRawMetadata } from './departmentFacets';

export type AllCategoriesAndBrandsState = {
  /** Missing until the native shell has delivered it. */
  allCategoriesAndBrands: AllCategoriesAndBrands | undefined;
  allCategoriesAndBrandsFacets: (gender: Gender) => Facets | undefined;
  /** Whoever reads these waits for no other screen's picture. */
  askAtOnce: () => void;
};

const { Provider, useContext } = createContext<AllCategoriesAndBrandsState>();

export const useAllCategoriesAndBrands = (): AllCategoriesAndBrandsState => {
  const state = useContext();
  const { askAtOnce } = state;
  useEffect(askAtOnce, [askAtOnce]);
  return state;
};

type Delivered<Value> = Value | null | undefined;

/** Takes each refreshed record, and the first one only while no refresh has overtaken it. */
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
  // A failed first call is made up for by the next refresh.
  initial.then((value) => isFirst && receive(value)).catch(() => {});
  return () => {
    isFirst = false;
    subscription.remove();
  };
};

export const useAllCategoriesAndBrandsState = (): AllCategoriesAndBrandsState => {
  const { country, isCountryHydrated } = useCountry();
  const { languageCode } = useLanguage();
  const [metadata, setMetadata] = useState<AllCategoriesAndBrands>();
  const [facets, setFacets] = useState<DepartmentFacets>({});
  const [isRead, setIsRead] = useState(false);
  const isFirstPictureThere = useAfterFirstPicture();
  const isWanted = isRead || isFirstPictureThere;

  useEffect(() => {
    if (!isWanted) return;
    const endings = [
      follow(
        catalogueMetadata.initialMetadata(),
        (listener) => catalogueMetadata.addListener('MetadataRefreshed', listener),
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

  useEffect(() => {
    if (isWanted && isCountryHydrated) catalogueMetadata.updateMetadata(languageCode, country);
  }, [isWanted, isCountryHydrated, languageCode, country]);

  const isComplete = Boolean(metadata && facets.men && facets.women && facets.everythingElse);
  const isConnected = useConnection();
  const wasOffline = useRef(false);
  const askForMissing = useEffectEvent(() => {
    if (isWanted && !isComplete) catalogueMetadata.updateMetadata(languageCode, country);
  });
  useEffect(() => {
    if (isConnected && wasOffline.current) askForMissing();
    wasOffline.current = isConnected === false;
  }, [isConnected]);

  return useMemo(
    () => ({
      allCategoriesAndBrands: metadata,
      allCategoriesAndBrandsFacets: (gender) => facets[genderToString(gender)],
      askAtOnce: () => setIsRead(true),
    }),
    [metadata, facets],
  );
};

export const AllCategoriesAndBrandsProvider = ({ children }: PropsWithChildren) => (
  <Provider value={useAllCategoriesAndBrandsState()}>{children}</Provider>
);
