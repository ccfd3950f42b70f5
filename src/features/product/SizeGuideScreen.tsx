import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '../../i18n/useTranslation';
import type { RootStackParams } from '../../navigation/routeParams';
import type { ERoute } from '../../navigation/routes';
import { AndroidNavigationBackground } from '../../ui/AndroidNavigationBackground';
import { createStyles } from '../../ui/createStyles';
import { Header } from '../../ui/headers/Header';
import { appTestIDs } from '../../ui/testIDs';
import { Typography } from '../../ui/Typography';
import { type GuideView, getGuideViews } from './sizeGuide/sizeGuide';
import { SizeGuideMeasurements } from './sizeGuide/SizeGuideMeasurements';
import { SizeGuideTable } from './sizeGuide/SizeGuideTable';
import { Tabs } from './sizeGuide/Tabs';

const testIDs = appTestIDs.SizeGuide;

export const SizeGuideScreen = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { params: chart } = useRoute<RouteProp<RootStackParams, typeof ERoute.SIZE_GUIDE>>();
  const { title, views } = getGuideViews(chart);
  const [view, setView] = useState<GuideView>(views[0]);
  const hasTabs = views.length > 1;

  return (
    <View style={styles.screen}>
      <Header
        borderless={hasTabs}
        leftButton={{
          label: t('header.close'),
          onPress: navigation.goBack,
          testID: testIDs.closeButton,
        }}
      >
        <Typography size="sm" uppercase accessibilityRole="header" testID={testIDs.heading}>
          {t(title)}
        </Typography>
      </Header>
      {hasTabs ? (
        <Tabs
          items={[
            {
              title: t('sizeGuide.measurements'),
              value: 'measurements',
              testID: testIDs.measurementsButton,
            },
            {
              title: t('sizeGuide.sizeConversion'),
              value: 'sizeConversion',
              testID: testIDs.conversionButton,
            },
          ]}
          value={view}
          onPressItem={setView}
        />
      ) : null}
      <View style={styles.view}>
        {view === 'measurements' ? (
          <SizeGuideMeasurements {...chart} />
        ) : (
          <View style={styles.conversion}>
            <SizeGuideTable {...chart.sizeSystem} />
            <Typography size="sm" testID={testIDs.conversionNote} style={styles.note}>
              {t('sizeGuide.sizeConversionFooter')}
            </Typography>
          </View>
        )}
      </View>
      <AndroidNavigationBackground />
    </View>
  );
};

const styles = createStyles({
  screen: { flex: 1, backgroundColor: '$backgroundColorDefault' },
  view: { flex: 1 },
  conversion: { flex: 1, padding: '$unit * 3' },
  note: { marginTop: 'auto', paddingTop: '$unit * 4' },
});
