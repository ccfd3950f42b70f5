import { useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnUI } from 'react-native-worklets';

import { createStyles } from '../../../ui/createStyles';
import { Touchable } from '../../../ui/Touchable';
import { Typography } from '../../../ui/Typography';
import { letterAt } from './sidebarPosition';

type FilterAlphabeticalSidebarProps = {
  /** The titles of the sections. The sidebar shows their first letters. */
  data: readonly string[];
  /** A worklet, so that the list follows the finger even while the JavaScript thread is busy. */
  onScrollTo: (section: number) => void;
  onPress: (section: number) => void;
};

export function FilterAlphabeticalSidebar({
  data,
  onScrollTo,
  onPress,
}: FilterAlphabeticalSidebarProps) {
  const [height, setHeight] = useState(0);
  const letterCount = data.length;
  if (letterCount === 0) {
    return null;
  }

  const follow = ({ y }: { y: number }) => {
    'worklet';
    onScrollTo(letterAt(y, height, letterCount));
  };
  const gesture = Gesture.Pan().minDistance(0).onBegin(follow).onUpdate(follow);

  return (
    <View style={styles.place}>
      <GestureDetector gesture={gesture}>
        <View
          testID="scrollbar"
          onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
          style={styles.letters}
        >
          {data.map((title, section) => (
            <Touchable
              key={title}
              accessibilityLabel={title}
              onPress={() => {
                scheduleOnUI(onScrollTo, section);
                onPress(section);
              }}
            >
              <Typography size="sm" bold style={styles.letter}>
                {title.charAt(0)}
              </Typography>
            </Touchable>
          ))}
        </View>
      </GestureDetector>
    </View>
  );
}

const styles = createStyles({
  // Rendered before the long list that it covers, so that the keyboard reaches it first.
  place: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    bottom: '$unit * 16',
    right: '0 - $containerPadding',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  // Wider than the letters, so that a thumb can hit them.
  letters: { width: '$unit * 8', userSelect: 'none' },
  letter: { lineHeight: 14, textAlign: 'center', color: '$textColorSecondary' },
});
