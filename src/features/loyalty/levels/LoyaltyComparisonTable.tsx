import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';

import { useTranslation } from '../../../i18n/useTranslation';
import { ERoute } from '../../../navigation/routes';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';
import { BulletList } from '../../../ui/BulletList';
import { createStyles } from '../../../ui/createStyles';
import { Container } from '../../../ui/layout/Container';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { SectionActionItem } from '../../../ui/SectionActionItem';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import { compareLevels, type PerksGrid } from './levelComparison';
import { LoyaltyComparisonTableHeaderRow } from './LoyaltyComparisonTableHeaderRow';
import { LoyaltyComparisonTablePerkRow } from './LoyaltyComparisonTablePerkRow';

const ids = appTestIDs.LoyaltyComparisonTable;

const useLoyaltyComparisonTable = (comparison: Parameters<typeof compareLevels>[0]) => {
  const navigation = useNavigation();
  const { sendBrazeEvent } = useBraze();
  const handleGoToDetailsOfService = () => {
    navigation.navigate(ERoute.LOYALTY_DETAILS_OF_SERVICE);
    void logAppEvent(EventType.KorvelPlusDetailsOfServiceClicked);
    sendBrazeEvent({
      name: BrazeEventName.korvelPlusDetailsOfServiceClicked,
      properties: { [BrazePropertyKeys.PageLocation]: ERoute.LOYALTY_DETAILS_OF_SERVICE },
    });
  };
  return { ...compareLevels(comparison), handleGoToDetailsOfService };
};

type LoyaltyComparisonTableProps = {
  availablePerks: PerksGrid;
  perksGridHeaderMessage: string;
  gridTitle: string;
  programDescription: string;
  programType: string;
  levelId: string;
};

/** Compares the perks of all levels in the loyalty programme. */
export function LoyaltyComparisonTable({
  availablePerks,
  perksGridHeaderMessage,
  gridTitle,
  programDescription,
  programType,
  levelId,
}: LoyaltyComparisonTableProps) {
  const { t } = useTranslation();
  const table = useLoyaltyComparisonTable({ availablePerks, programType, levelId });
  const { levels } = availablePerks;
  const { titleColumnWidth } = table;
  return (
    <>
      <Container style={styles.block}>
        <Typography uppercase bold accessibilityRole="header">
          {gridTitle}
        </Typography>
        {programDescription ? <Typography>{programDescription}</Typography> : null}
        <Typography>{perksGridHeaderMessage}</Typography>
        {table.showPerksAsList ? (
          <View testID={ids.psPerksList}>
            <BulletList list={table.perks.map(({ name }) => name)} />
          </View>
        ) : (
          <View testID={ids.loyaltyPerksGrid}>
            <LoyaltyComparisonTableHeaderRow
              loyaltyLevels={levels}
              activeLevels={table.activeLevels}
              titleColumnWidth={titleColumnWidth}
            />
            {table.perks.map((perk) => (
              <LoyaltyComparisonTablePerkRow
                key={perk.id}
                perk={perk}
                loyaltyLevels={levels}
                titleColumnWidth={titleColumnWidth}
              />
            ))}
            {table.displayPsPreview && table.inviteOnlyPerks.length > 0 ? (
              <GridRow testID={ids.psPreviewRow} style={styles.preview}>
                <GridColumn size={10}>
                  {table.inviteOnlyPerks.map((perk) => (
                    <LoyaltyComparisonTablePerkRow
                      key={perk.id}
                      perk={perk}
                      loyaltyLevels={levels}
                    />
                  ))}
                </GridColumn>
                <GridColumn size={2} style={styles.invitation}>
                  <Typography size="sm" uppercase style={styles.invitationText}>
                    {table.inviteOnlyText}
                  </Typography>
                </GridColumn>
              </GridRow>
            ) : null}
          </View>
        )}
      </Container>
      <View style={styles.divider} />
      <SectionActionItem
        label={t('loyaltyComparisonTable.detailsOfServiceCTA')}
        onPress={table.handleGoToDetailsOfService}
        testID={ids.detailsOfServiceButton}
      />
    </>
  );
}

const styles = createStyles({
  block: { gap: '$unit * 3', paddingVertical: '$unit * 4' },
  preview: { flexWrap: 'nowrap' },
  invitation: {
    paddingHorizontal: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$backgroundColorContainer',
  },
  invitationText: { textAlign: 'center', color: '$textColorDisabled' },
  divider: { height: 1, backgroundColor: '$dividerColor' },
});
