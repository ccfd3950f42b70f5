import type { ReactNode } from 'react';
import { View } from 'react-native';

import { createStyles } from '../../../ui/createStyles';
import type { HeaderMediumProps } from '../../../ui/headers/HeaderMedium';
import { SectionHeader } from '../../../ui/headers/SectionHeader';

export type HomeSectionHeader = Pick<
  HeaderMediumProps,
  'headerText' | 'number' | 'onPress' | 'testID'
>;

type HomeSectionProps = { testID?: string; header: HomeSectionHeader; children?: ReactNode };

export const HomeSection = ({ testID, header, children }: HomeSectionProps) =>
  children ? (
    <View accessible={false} testID={testID} style={styles.section}>
      <SectionHeader size="md" {...header} />
      {children}
    </View>
  ) : null;

const styles = createStyles({
  section: { alignItems: 'stretch', backgroundColor: '$backgroundColorDefault' },
});
