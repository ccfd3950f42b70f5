import { render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { NotificationsProvider } from '../toasts/notifications';
import { GridWithTitle } from './GridWithTitle';
import { ModalWithTitle } from './ModalWithTitle';

// Uses the real `ScrollView`, because the one of Jest's preset doesn't pin headers.
jest.mock('react-native/Libraries/Components/ScrollView/ScrollView', () =>
  jest.requireActual('react-native/Libraries/Components/ScrollView/ScrollView'),
);
jest.mock('./FocusAwareStatusBar', () => ({ FocusAwareStatusBar: () => null }));

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 20, right: 0, bottom: 0, left: 0 },
};

test.each([
  ['a scroll view', <ModalWithTitle key="" title="Bag" topContent={<Text>2 items</Text>} />],
  [
    'a grid',
    <GridWithTitle
      key=""
      title="Bag"
      topContent={<Text>2 items</Text>}
      data={[]}
      renderItem={() => null}
    />,
  ],
])('the pinned header of %s lets touches through where it is empty', (_name, view) => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NotificationsProvider>{view}</NotificationsProvider>
    </SafeAreaProvider>,
  );

  // All native elements between the text and the scrolled content.
  const around = [];
  for (
    let element = screen.getByText('2 items').parent?.parent;
    element && String(element.type) !== 'RCTScrollContentView';
    element = element.parent
  ) {
    if (typeof element.type === 'string') around.push(element);
  }
  const [movingBlock, ...wrappers] = around;
  expect(movingBlock).toHaveStyle({ zIndex: 1 });
  expect(wrappers.length).toBeGreaterThan(0);
  for (const { props } of wrappers) {
    expect(props.pointerEvents ?? StyleSheet.flatten(props.style).pointerEvents).toBe('box-none');
  }
});
