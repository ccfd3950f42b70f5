import { createContext, type ReactNode, use, useEffect, useState } from 'react';
import { Text, type TextProps } from 'react-native';

import { screenReader } from '../platform/screenReader';
import { timings } from './timings';

type SeenView = Parameters<typeof screenReader.enter>[0];
type Kind = 'title' | 'button';

/** Screen readers stay where the last press was until they are led into what has opened. */
const createEntrance = () => {
  const views: Record<Kind, Set<SeenView>> = { title: new Set(), button: new Set() };
  let wanted: Kind | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  /** The title may still be loading: until it is there, the first button does. */
  const enter = () => {
    timer = undefined;
    const [title] = views.title;
    const [button] = wanted === 'button' ? views.button : [];
    const view = title ?? button;
    if (!wanted || !view) return;
    wanted = title ? undefined : 'title';
    screenReader.enter(view);
  };
  /** What has opened is still on its way into sight, and its parts come one after the other. */
  const enterSoon = () => {
    if (wanted) timer ??= setTimeout(enter, timings.time500);
  };
  const refFor = (kind: Kind) => (view: SeenView | null) => {
    if (!view) return undefined;
    views[kind].add(view);
    enterSoon();
    return () => void views[kind].delete(view);
  };

  return {
    title: refFor('title'),
    button: refFor('button'),
    open() {
      wanted = 'button';
      enterSoon();
      return () => {
        wanted = undefined;
        clearTimeout(timer);
        timer = undefined;
      };
    },
  };
};

const EntranceContext = createContext<ReturnType<typeof createEntrance> | undefined>(undefined);

type EntranceProps = {
  /** Whether the customer looks at it. */
  isOpen: boolean;
  children: ReactNode;
};

/** Stands around a screen or sheet of a phone. Its first title is read out when it opens, else its first button. */
export function Entrance({ isOpen, children }: EntranceProps) {
  const [entrance] = useState(createEntrance);
  useEffect(() => (isOpen ? entrance.open() : undefined), [entrance, isOpen]);
  return <EntranceContext value={entrance}>{children}</EntranceContext>;
}

/** The ref for what names the screen, where that is no text with the role "header". */
export const useEntranceTitle = () => use(EntranceContext)?.title;

/** The ref for a button that can stand for a missing title. */
export const useEntranceButton = () => use(EntranceContext)?.button;

export function TitleText(props: TextProps) {
  const title = useEntranceTitle();
  // Android leads its screen reader only to what can have the focus.
  return <Text accessible={title && true} {...props} ref={title} />;
}
