import { useAnimatedScrollHandler, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { reanimatedEasings, timings } from '../../ui/timings';
import { followScroll, listingAtTop } from './listingHeaderMotion';

const easing = reanimatedEasings.easeOut;
const quick = { duration: timings.time200, easing };
const slow = { duration: timings.time400, easing };

/** Hides the header while the customer scrolls down, entirely on the UI thread. */
export const useListingHeader = () => {
  const { height } = useSafeAreaFrame();
  const animationHeaderVisible = useSharedValue(1);
  const animationGenderVisible = useSharedValue(1);
  const scroll = useSharedValue(listingAtTop);
  const offset = useSharedValue(0);
  // When the customer returns from a product, the list sends a scroll event though nothing has moved.
  const ignoresNextEvent = useSharedValue(false);

  const handleScroll = useAnimatedScrollHandler((event) => {
    offset.set(event.contentOffset.y);
    if (ignoresNextEvent.get()) {
      ignoresNextEvent.set(false);
      return;
    }
    const last = scroll.get();
    const next = followScroll(last, event.contentOffset.y, height);
    scroll.set(next);
    if (next.showsHeader !== last.showsHeader) {
      animationHeaderVisible.set(withTiming(next.showsHeader ? 1 : 0, quick));
    }
    if (next.showsDepartments !== last.showsDepartments) {
      animationGenderVisible.set(withTiming(next.showsDepartments ? 1 : 0, slow));
    }
  });

  const expect = (shows: Partial<typeof listingAtTop>) => scroll.set({ ...scroll.get(), ...shows });

  const showHeaderAtOnce = () => {
    expect({ showsHeader: true, showsDepartments: true });
    animationHeaderVisible.set(1);
    animationGenderVisible.set(1);
  };

  return {
    animationHeaderVisible,
    animationGenderVisible,
    offset,
    handleScroll,
    showHeader: () => {
      expect({ showsHeader: true, showsDepartments: true });
      animationHeaderVisible.set(withTiming(1, quick));
      animationGenderVisible.set(withTiming(1, slow));
    },
    showHeaderAtOnce,
    showDepartments: () => {
      expect({ showsDepartments: true });
      animationGenderVisible.set(withTiming(1, quick));
    },
    /** Called when a product opens, so that the whole header is visible when the customer returns. */
    showHeaderOnReturn: () => {
      showHeaderAtOnce();
      ignoresNextEvent.set(true);
    },
  };
};
