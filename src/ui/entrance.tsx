import {
  createContext,
  type ReactNode,
  type Ref,
  type RefObject,
  use,
  useEffect,
  useRef,
  useState,
} from 'react';
import {
  Platform,
  type PressableProps,
  StyleSheet,
  Text,
  type TextProps,
  View,
} from 'react-native';

import { screenReader } from '../platform/screenReader';
import { enterSoon } from './announce';

type SeenView = Parameters<typeof screenReader.enter>[0];
type Kind = 'title' | 'button';

/** Screen readers stay where the last press was until they are led into what has opened. */
const createEntrance = () => {
  const views: Record<Kind, Set<SeenView>> = { title: new Set(), button: new Set() };
  let lastPressed: RefObject<SeenView | null> | undefined;
  let isOpen = false;
  let wanted: Kind | undefined;
  /** What lies over it: each function enters a sheet, or does nothing for a loading sign or a question. */
  const covers = new Set<() => void>();

  /** The title may still be loading: until it is there, the first button does. */
  const enter = () => {
    const [title] = views.title;
    const [button] = wanted === 'button' ? views.button : [];
    const view = (title && lastPressed?.current) ?? title ?? button;
    if (!wanted || !view || covers.size > 0) return false;
    wanted = title ? undefined : 'title';
    screenReader.enter(view);
    return true;
  };
  const enterAnew = () => {
    wanted = 'button';
    return enterSoon(enter);
  };
  const refFor = (kind: Kind) => (view: SeenView | null) => {
    if (!view) return undefined;
    views[kind].add(view);
    if (wanted) enterSoon(enter);
    return () => void views[kind].delete(view);
  };

  return {
    title: refFor('title'),
    button: refFor('button'),
    isOpen: () => isOpen,
    notePress(place: RefObject<SeenView | null> | undefined) {
      lastPressed = place;
    },
    open() {
      isOpen = true;
      const cancel = enterAnew();
      covers.forEach((enterCover) => enterCover());
      return () => {
        isOpen = false;
        wanted = undefined;
        cancel();
      };
    },
    /** Until the returned function is called. From there, the customer comes back to what was pressed last. */
    cover(enterCover: () => void) {
      covers.add(enterCover);
      return () => {
        covers.delete(enterCover);
        if (isOpen && covers.size === 0 && (wanted || lastPressed)) enterAnew();
      };
    },
    enterAnew,
  };
};

const EntranceContext = createContext<ReturnType<typeof createEntrance> | undefined>(undefined);

type EntranceProps = {
  /** Whether the customer looks at it. */
  isOpen: boolean;
  isSheet?: boolean;
  children: ReactNode;
};

function PhoneEntrance({ isOpen, isSheet = false, children }: EntranceProps) {
  const [entrance] = useState(createEntrance);
  const screen = use(EntranceContext);
  useEffect(() => {
    if (!isOpen) return undefined;
    if (isSheet) entrance.notePress(undefined);
    const close = entrance.open();
    const uncover = isSheet ? screen?.cover(entrance.enterAnew) : undefined;
    return () => {
      close();
      uncover?.();
    };
  }, [entrance, isOpen, isSheet, screen]);
  return <EntranceContext value={entrance}>{children}</EntranceContext>;
}

/**
 * Stands around a screen or sheet of a phone. Its first title is read out when it opens, else its first button.
 * A customer who comes back begins at what was pressed last. Browsers have the keyboard's focus for all this.
 */
export const Entrance =
  Platform.OS === 'web' ? ({ children }: EntranceProps) => children : PhoneEntrance;

/** The ref for what names the screen, where that is no text with the role "header". */
export const useEntranceTitle = () => use(EntranceContext)?.title;

/** The ref for a button that can stand for a missing title. */
export const useEntranceButton = () => use(EntranceContext)?.button;

/** For a loading sign or a question: screen readers find nothing under it, and are led back once it has gone. */
export const useCoveredEntrance = (isCovered: boolean): void => {
  const entrance = use(EntranceContext);
  useEffect(() => (isCovered ? entrance?.cover(() => {}) : undefined), [isCovered, entrance]);
};

const everywhere = () => true;

/** Tells whether the customer looks at the screen or sheet around the caller. */
export const useIsOnScreen = () => use(EntranceContext)?.isOpen ?? everywhere;

type Pressed = Pick<PressableProps, 'onPress'> & { ref?: Ref<View> };

/** For all that can be pressed: screen readers come back to it from what it opens. */
export const useReturnPlace = ({ ref, onPress }: Pressed): Pressed => {
  const place = useRef<View>(null);
  const entrance = use(EntranceContext);
  if (!entrance || !onPress || ref) return { ref, onPress };
  return {
    ref: place,
    onPress: (event) => {
      entrance.notePress(place);
      onPress(event);
    },
  };
};

/** VoiceOver can't be led to a text, and Android only to what can have the focus: a view stands around it. */
export function TitleText(props: TextProps) {
  const title = useEntranceTitle();
  if (!title) return <Text {...props} />;
  const { accessibilityRole, accessibilityLabel, testID, style, ...textProps } = props;
  const { children } = textProps;
  const { flex, flexShrink, alignSelf } = StyleSheet.flatten(style) ?? {};
  return (
    <View
      ref={title}
      accessible
      accessibilityRole={accessibilityRole}
      // Capitals that only the style makes might be spelt.
      accessibilityLabel={
        accessibilityLabel ?? (typeof children === 'string' ? children : undefined)
      }
      testID={testID}
      style={{ flex, flexShrink, alignSelf }}
    >
      <Text {...textProps} style={[style, styles.withinTitle]} />
    </View>
  );
}

const styles = StyleSheet.create({ withinTitle: { flex: 0 } });
