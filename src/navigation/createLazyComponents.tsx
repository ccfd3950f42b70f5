import { createElement, useDeferredValue, useEffect, useState, type ReactNode } from 'react';

import { LoadingIndicator } from '../ui/feedback/LoadingIndicator';
import type { FallbackHeaderLabel } from '../ui/headers/FallbackHeader';
import { afterFrame } from './afterFrame';
import { ScreenFallback } from './ScreenFallback';

type Screen<Props> = (props: Props) => ReactNode;
/** `preload` loads the screen's module before the screen is opened. It never fails. */
type LazyScreen<Props> = Screen<Props> & { preload: () => Promise<unknown> };
/**
 * `ScreenPrefetch` renders nothing. It requests the screen's data while the screen is still being rendered.
 */
type Loaded<Props> = { default: Screen<Props>; ScreenPrefetch?: () => ReactNode };
type Loader<Props> = () => Promise<Loaded<Props>>;
type LazyEntry =
  Loader<never> | { component: Loader<never>; fallback?: ReactNode; header?: FallbackHeaderLabel };

/** The type of the screen that is created from an entry. */
type LoadedBy<Entry> = Entry extends Loader<infer Props> | { component: Loader<infer Props> }
  ? LazyScreen<Props>
  : never;

type LoadedOrFailed<Props> = Partial<Loaded<Props>> & { error?: unknown };

const createScreenLoader = <Props extends object>(loader: Loader<Props>) => {
  let loaded: LoadedOrFailed<Props> = {};
  return {
    read: () => loaded,
    async load() {
      try {
        loaded = await loader();
      } catch (error) {
        // The error isn't stored in `loaded`, so the next opening tries again.
        return { error };
      }
      return loaded;
    },
  };
};

const useLazyScreen = <Props extends object>({
  read,
  load,
}: ReturnType<typeof createScreenLoader<Props>>) => {
  const [loaded, setLoaded] = useState(read);
  useEffect(() => {
    if (!loaded.default && !loaded.error) void load().then(setLoaded);
  }, [loaded, load]);
  if (loaded.error) throw loaded.error;
  return loaded;
};

/** Prefetches in a later render, so that the next frame doesn't wait for it. */
const PrefetchAfterFrame = ({ ScreenPrefetch }: { ScreenPrefetch: () => ReactNode }) => {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => afterFrame(() => setIsDue(true)), []);
  return isDue && <ScreenPrefetch />;
};

/**
 * Loads a screen's module at its first render. Doesn't use `Suspense`, because its fallback would stay for at
 * least 300 ms.
 */
export const LazyComponent = <Props extends object>(
  name: string,
  loader: Loader<Props>,
  fallback: ReactNode = <LoadingIndicator />,
  header?: FallbackHeaderLabel,
): LazyScreen<Props> => {
  const loaded = createScreenLoader(loader);
  const LoadedScreen = (props: Props) => {
    const { default: Content, ScreenPrefetch } = useLazyScreen(loaded);
    // Renders the fallback alone first, so that the next frame comes quickly. The content follows in a second
    // render, which a touch can interrupt.
    const isFramePainted = useDeferredValue(true, false);
    if (Content && isFramePainted) return createElement(Content, props);
    return (
      <>
        {ScreenPrefetch && <PrefetchAfterFrame ScreenPrefetch={ScreenPrefetch} />}
        <ScreenFallback header={header} loadingSign={Content ? undefined : fallback} />
      </>
    );
  };
  LoadedScreen.displayName = `LazyComponent(${name})`;
  LoadedScreen.preload = loaded.load;
  return LoadedScreen;
};

export const createLazyComponents = <Entries extends Record<string, LazyEntry>>(
  entries: Entries,
  sharedFallback?: ReactNode,
): { [Name in keyof Entries]: LoadedBy<Entries[Name]> } => {
  const components = Object.entries<LazyEntry>(entries).map(([name, entry]) => {
    const {
      component,
      fallback = sharedFallback,
      header,
    } = typeof entry === 'function' ? { component: entry } : entry;
    return [name, LazyComponent(name, component, fallback, header)];
  });
  return Object.fromEntries(components);
};
