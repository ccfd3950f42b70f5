import { ScrollView, View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import { deviceInfo } from '../../platform/deviceInfo';
import { usePrefetchRecentViewedProducts } from '../../state/useGetRecentViewedProducts';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { VisuallyHiddenTitle } from '../../ui/headers/VisuallyHiddenTitle';
import { Container } from '../../ui/layout/Container';
import { useDimensions } from '../../ui/layout/useDimensions';
import { styleVariables } from '../../ui/styleVariables';
import { appTestIDs } from '../../ui/testIDs';
import { GenderMenu } from '../listing/GenderMenu';
import { ProductListingSaleCheckboxes } from '../listing/ProductListingSaleCheckboxes';
import { SearchInputState } from './components/SearchInputState';
import { SearchZeroState } from './components/SearchZeroState';
import { SearchProvider, useSearch } from './search';
import { SearchScreenContextProvider } from './searchScreenContext';
import { SearchTextField } from './SearchTextField';
import { type SearchScreenProps, useSearchScreen } from './useSearchScreen';

function SearchContainer() {
  const { shouldDisplayZeroState } = useSearch();
  return shouldDisplayZeroState ? <SearchZeroState /> : <SearchInputState />;
}

/** Prefetches the recently viewed products, which the screen shows first. */
export const ScreenPrefetch = () => {
  usePrefetchRecentViewedProducts();
  return null;
};

const { $unit } = styleVariables;

export function SearchScreen(props: SearchScreenProps) {
  const { t } = useTranslation();
  const { mainNavBarHeight } = useDimensions();
  const state = useSearchScreen(props);
  // On Android, the keyboard covers the end of the content.
  const paddingBottom =
    deviceInfo.platform === 'android' ? 60 * $unit : mainNavBarHeight + 4 * $unit;

  return (
    <SearchProvider gender={state.selectedGender} query={state.query} sales={state.sales}>
      <SearchScreenContextProvider {...state}>
        <View style={styles.screen}>
          <VisuallyHiddenTitle>{t('header.search')}</VisuallyHiddenTitle>
          <Header
            borderless
            transparent
            leftButton={{
              label: t('header.close'),
              onPress: state.handleClose,
              testID: appTestIDs.Search.closeButton,
            }}
          />
          <SearchTextField
            value={state.query}
            onChange={state.handleChangeQuery}
            onSubmit={state.handleSearch}
            testID={appTestIDs.Search.inputBox}
            clearTextTestID={appTestIDs.Search.clearTextButton}
          />
          <GenderMenu value={state.selectedGender} onChange={state.handleChangeGender} />
          <ScrollView
            keyboardShouldPersistTaps="always"
            onMomentumScrollBegin={state.dismissKeyboard}
            contentContainerStyle={[styles.content, { paddingBottom }]}
          >
            <ProductListingSaleCheckboxes
              sales={state.sales}
              onChange={state.handleChangeSales}
              style={styles.saleBoxes}
            />
            <Container>
              <SearchContainer />
            </Container>
          </ScrollView>
          <AndroidNavigationBackground absolute />
        </View>
      </SearchScreenContextProvider>
    </SearchProvider>
  );
}

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  content: { paddingTop: '$unit * 2' },
  saleBoxes: { height: '$unit * 8', justifyContent: 'center', marginBottom: '$unit * 2' },
});
