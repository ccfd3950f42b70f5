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

/**
 * Moves screen readers into a screen or sheet that has opened. By themselves, they would stay at the button
 * that was pressed last.
 */
const createInitialFocus = (isSheet: boolean) => {
  const views: Record<Kind, Set<SeenView>> = { title: new Set(), button: new Set() };
  let lastPressed: RefObject<SeenView | null> | undefined;
  let isOpen = false;
  let wanted: Kind | undefined;
  /** What covers the content: sheets, each with the function that moves the focus into it, and overlays. */
  const covers = new Set<{ enterSheet?: () => void }>();

  /** While the title is still loading, the first button gets the focus. */
  const moveFocus = () => {
    const [title] = views.title;
    const [button] = wanted === 'button' ? views.button : [];
    const view = (title && lastPressed?.current) ?? title ?? button;
    if (!wanted || !view || covers.size > 0) return false;
    wanted = title ? undefined : 'title';
    return screenReader.focus(view);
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
    isSheet,
    title: refFor('title'),
    button: refFor('button'),
    /** Overlays and dialogs don't count, because their messages belong to the screen. */
    isInFront: () => isOpen && ![...covers].some(({ enterSheet }) => enterSheet),
    notePress(place: RefObject<SeenView | null> | undefined) {
      lastPressed = place;
    },
    open() {
      isOpen = true;
      const cancel = focusAgain();
      covers.forEach(({ enterSheet }) => enterSheet?.());
      return () => {
        isOpen = false;
        wanted = undefined;
        cancel();
      };
    },
    /** Call the returned function when the cover has gone: the focus goes back to the last pressed button. */
    cover(enterSheet?: () => void) {
      const cover = { enterSheet };
      covers.add(cover);
      return () => {
        covers.delete(cover);
        if (!isOpen || covers.size > 0) return;
        if (lastPressed) wanted = 'button';
        // Even if the focus stays, because messages may have waited for this.
        scheduleScreenReaderFocus(moveFocus);
      };
    },
    focusAgain,
  };
};

const InitialFocusContext = createContext<ReturnType<typeof createInitialFocus> | undefined>(
  undefined,
);

type InitialFocusProps = {
  /** Whether the screen or sheet is in front. */
  isOpen: boolean;
  isSheet?: boolean;
  children: ReactNode;
};

function PhoneInitialFocus({ isOpen, isSheet = false, children }: InitialFocusProps) {
  const [focus] = useState(() => createInitialFocus(isSheet));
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
 * Wrap every screen and sheet in this component. On phones, a screen reader then starts at the title, or at
 * the last pressed button if the customer comes back.
 */
export const InitialFocus =
  Platform.OS === 'web' ? ({ children }: InitialFocusProps) => children : PhoneInitialFocus;

/** Returns the ref for a screen's title that isn't a `Typography` with the role "header". */
export const useInitialFocusTitle = () => use(InitialFocusContext)?.title;

/** Returns the ref for a button that gets the focus while there is no title. */
export const useInitialFocusButton = () => use(InitialFocusContext)?.button;

/** The app moves screen readers into the content only while no loading overlay or dialog covers it. */
export const useSuspendInitialFocus = (isCovered: boolean): void => {
  const focus = use(InitialFocusContext);
  useEffect(() => (isCovered ? focus?.cover() : undefined), [isCovered, focus]);
};

/** Whether the component is in a sheet. Always false in browsers. */
export const useIsInSheet = () => use(InitialFocusContext)?.isSheet ?? false;

const everywhere = () => true;

/** Returns a function that tells whether the enclosing screen or sheet is in front. */
export const useOnScreenCheck = () => use(InitialFocusContext)?.isInFront ?? everywhere;

type Pressed = Pick<PressableProps, 'onPress'> & { ref?: Ref<View> };

/**
 * Returns props for a pressable. If it opens a screen or sheet, screen readers come back to it afterwards.
 */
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

/** Wraps a title in a focusable view, because screen-reader focus can't be moved to a `Text`. */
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
      // The original text, because screen readers might spell out capitals made by `textTransform`.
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
