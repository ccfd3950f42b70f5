import { QuentaModule } from '../base/quenta/quentaModule';
import { ELocalStorageKey } from '../base/storage/storageKeys';
import { useStoredState } from '../base/storage/storedState';
import { refetchPrices } from '../data/refetchPrices';
import { appAnalytics } from '../telemetry/analytics/appAnalytics';

type Tags = readonly string[];

const NO_TAGS: string[] = [];

const areSame = (left: Tags, right: Tags) =>
  left.length === right.length && left.every((tag, place) => tag === right[place]);

/** The private sales that the customer is invited to, and a function that updates them. */
export const usePrivateSaleTags = () => {
  const [storedTags, setTags] = useStoredState(
    ELocalStorageKey.CUSTOMER_PRIVATE_SALE_TAGS,
    NO_TAGS,
  );
  const heldTags: Tags = storedTags ?? NO_TAGS;

  const updateTags = (tags: Tags | null | undefined) => {
    // `heldTags` is empty until the store has been read, so the new tags are compared with `stored`.
    const received = tags ?? NO_TAGS;
    setTags((stored) => {
      const isKnown = areSame(received, stored ?? NO_TAGS);
      return isKnown ? stored : [...received];
    });
    const isChanged = !areSame(received, heldTags);
    if (isChanged) refetchPrices();
    // Missing tags are always reported, and refresh the home page.
    if (isChanged || !tags) {
      void appAnalytics.setUserProperty('customer_tags', tags?.join(',') ?? null);
      QuentaModule.refreshHomePage();
    }
  };

  return [heldTags, updateTags] as const;
};
