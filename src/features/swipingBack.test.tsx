import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { EFilterType } from '../base/enums';
import { ClosingSwipeProvider } from '../ui/layout/ScrollPriority';
import { appTestIDs } from '../ui/testIDs';
import { Confirmation } from './checkout/Confirmation';
import { FilterViewSavedFilters } from './listing/savedFilters/FilterViewSavedFilters';
import { ProductWidget } from './product/widgets/ProductWidget';

type GestureModule = {
  updateGestureHandler: (tag: number, config: { blocksHandlers: number[] }) => void;
};
const { default: gestures } = jest.requireMock<{ default: GestureModule }>(
  'react-native-gesture-handler/lib/commonjs/RNGestureHandlerModule',
);
const Stack = createStackNavigator();
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Renders a screen that an iPhone closes by a swipe to the right. */
const openScreen = (content: ReactElement) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer
        initialState={{ index: 1, routes: [{ name: 'below' }, { name: 'top' }] }}
      >
        <Stack.Navigator
          screenLayout={({ children }) => (
            <ClosingSwipeProvider direction="horizontal">{children}</ClosingSwipeProvider>
          )}
          screenOptions={{ headerShown: false, gestureDirection: 'horizontal' }}
        >
          <Stack.Screen name="below">{() => null}</Stack.Screen>
          <Stack.Screen name="top">{() => content}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );

const coat = { id: 1, name: 'Coat', images: [], price: {} };

const strips = {
  'suggested products': (count: number) =>
    openScreen(
      <ProductWidget
        widget={{ id: 'styledWith', title: 'Styled with', products: Array(count).fill(coat) }}
        widgetIndex={0}
        availableWidgets="styledWith"
        sku=""
      />,
    ),
  'ordered items': (count: number) =>
    openScreen(<Confirmation products={Array(count).fill({ name: 'Coat' })} />),
  filters(width: number) {
    openScreen(
      <FilterViewSavedFilters
        filters={[{ id: 1, title: 'Shoes', type: EFilterType.CATEGORIES }]}
        onRemove={() => {}}
        onRemoveSearch={() => {}}
        onSaveFilters={() => {}}
        showSaveFiltersCTA
      />,
    );
    const tags = screen.getByTestId(appTestIDs.PLP.filterTags);
    fireEvent(tags, 'layout', { nativeEvent: { layout: { width: 300 } } });
    fireEvent(tags, 'contentSizeChange', width, 30);
  },
};

test.each([
  ['suggested products', 3, 4],
  ['ordered items', 2, 3],
  ['filters', 290, 310],
] as const)(
  'a swipe over a strip of %s leaves the screen only if the strip fits on it',
  async (strip, fitting, tooLong) => {
    const update = jest.spyOn(gestures, 'updateGestureHandler');
    /** The gestures that wait until the strip can't be scrolled, such as the swipe back. */
    const waiting = () => update.mock.lastCall?.[1].blocksHandlers;
    strips[strip](fitting);
    await waitFor(() => expect(waiting()).toEqual([]));
    screen.unmount();
    strips[strip](tooLong);
    await waitFor(() => expect(waiting()).toHaveLength(1));
    update.mockRestore();
  },
);
