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
import { scheduleScreenReaderFocus } from './announce';

type SeenView = Parameters<typeof screenReader.focus>[0];
type Kind = 'title' | 'button';

/** Screen readers stay where the last press was until they are led into what has opened. */
const createInitialFocus = () => {
  const views: Record<Kind, Set<SeenView>> = { title: new Set(), button: new Set() };
  let lastPressed: RefObject<SeenView | null> | undefined;
  let isOpen = false;
  let wanted: Kind | undefined;
  /** What lies over it: each function enters a sheet, or does nothing for a loading sign or a question. */
  const covers = new Set<() => void>();

  /** The title may still be loading: until it is there, the first button does. */
  const moveFocus = () => {
    const [title] = views.title;
    const [button] = wanted === 'button' ? views.button : [];
    const view = (title && lastPressed?.current) ?? title ?? button;
    if (!wanted || !view || covers.size > 0) return false;
    wanted = title ? undefined : 'title';
    screenReader.focus(view);
    return true;
  };
  const focusAgain = () => {
    wanted = 'button';
    return scheduleScreenReaderFocus(moveFocus);
  };
  const refFor = (kind: Kind) => (view: SeenView | null) => {
    if (!view) return undefined;
    views[kind].add(view);
    if (wanted) scheduleScreenReaderFocus(moveFocus);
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
      const cancel = focusAgain();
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
        if (isOpen && covers.size === 0 && (wanted || lastPressed)) focusAgain();
      };
    },
    focusAgain,
  };
};

const InitialFocusContext = createContext<ReturnType<typeof createInitialFocus> | undefined>(
  undefined,
);

type InitialFocusProps = {
  /** Whether the customer looks at it. */
  isOpen: boolean;
  isSheet?: boolean;
  children: ReactNode;
};

function PhoneInitialFocus({ isOpen, isSheet = false, children }: InitialFocusProps) {
  const [focus] = useState(createInitialFocus);
  const screen = use(InitialFocusContext);
  useEffect(() => {
    if (!isOpen) return undefined;
    if (isSheet) focus.notePress(undefined);
    const close = focus.open();
    const uncover = isSheet ? screen?.cover(focus.focusAgain) : undefined;
    return () => {
      close();
      uncover?.();
    };
  }, [focus, isOpen, isSheet, screen]);
  return <InitialFocusContext value={focus}>{children}</InitialFocusContext>;
}

/**
 * Stands around a screen or sheet of a phone. Its first title is read out when it opens, else its first button.
 * A customer who comes back begins at what was pressed last. Browsers have the keyboard's focus for all this.
 */
export const InitialFocus =
  Platform.OS === 'web' ? ({ children }: InitialFocusProps) => children : PhoneInitialFocus;

/** The ref for what names the screen, where that is no text with the role "header". */
export const useInitialFocusTitle = () => use(InitialFocusContext)?.title;

/** The ref for a button that can stand for a missing title. */
export const useInitialFocusButton = () => use(InitialFocusContext)?.button;

/** For a loading sign or a question: screen readers find nothing under it, and are led back once it has gone. */
export const useSuspendInitialFocus = (isCovered: boolean): void => {
  const focus = use(InitialFocusContext);
  useEffect(() => (isCovered ? focus?.cover(() => {}) : undefined), [isCovered, focus]);
};

const everywhere = () => true;

/** Tells whether the customer looks at the screen or sheet around the caller. */
export const useIsOnScreen = () => use(InitialFocusContext)?.isOpen ?? everywhere;

type Pressed = Pick<PressableProps, 'onPress'> & { ref?: Ref<View> };

/** For all that can be pressed: screen readers come back to it from what it opens. */
export const useRestoreFocusProps = ({ ref, onPress }: Pressed): Pressed => {
  const place = useRef<View>(null);
  const focus = use(InitialFocusContext);
  if (!focus || !onPress || ref) return { ref, onPress };
  return {
    ref: place,
    onPress: (event) => {
      focus.notePress(place);
      onPress(event);
    },
  };
};

/** VoiceOver can't be led to a text, and Android only to what can have the focus: a view stands around it. */
export function TitleText(props: TextProps) {
  const title = useInitialFocusTitle();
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
