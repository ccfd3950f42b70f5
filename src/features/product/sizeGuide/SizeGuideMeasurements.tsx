import { useState } from 'react';
import { View } from 'react-native';

import type { SizeChart } from '../../../data/sizes/sizeChart';
import { getShownSize } from '../../../data/sizes/sortSizes';
import { useTranslation } from '../../../i18n/useTranslation';
import { useCountry } from '../../../state/country';
import { createStyles } from '../../../ui/createStyles';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { ModalScrollView } from '../../../ui/layout/ModalScrollView';
import { appTestIDs } from '../../../ui/testIDs';
import { Typography } from '../../../ui/Typography';
import {
  convertInchesToFeet,
  convertValueToFixedDecimal,
  EUnits,
  formatLength,
  hasImperialSizes,
  mapSizeNameToTranslation,
} from '../measurements';
import { SizeGuideImage } from './SizeGuideImage';
import { SizeGuideToggle } from './SizeGuideToggle';

type SizeGuideMeasurementsProps = Pick<SizeChart, 'measurements' | 'guideImage' | 'modelInfo'>;

/** The measurements of each size, and those of the model in the pictures. */
export function SizeGuideMeasurements({
  measurements,
  guideImage,
  modelInfo,
}: SizeGuideMeasurementsProps) {
  const { t } = useTranslation();
  const { country } = useCountry();
  const [unit, setUnit] = useState(hasImperialSizes(country) ? EUnits.IN : EUnits.CM);
  const sizes = measurements[0]?.sizes ?? [];
  const [chosenSize, setSize] = useState<string>();
  const size = chosenSize ?? sizes[0]?.name ?? '';

  const modelSize = getShownSize(modelInfo?.photoshootedSize);
  const lengths = modelInfo?.sizes ?? [];
  const height = lengths.find(({ name }) => name === 'height');
  const heightText =
    unit === EUnits.IN
      ? convertInchesToFeet(height?.inch, t)
      : convertValueToFixedDecimal(height?.cm, t);

  return (
    <ModalScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {guideImage ? (
        <SizeGuideImage
          guideImage={guideImage}
          measurements={measurements}
          size={size}
          unit={unit}
        />
      ) : null}
      <SizeGuideToggle
        items={[
          { title: t('sizeGuide.buttonIn'), value: EUnits.IN },
          { title: t('sizeGuide.buttonCm'), value: EUnits.CM },
        ]}
        selectedValue={unit}
        onSelect={setUnit}
      />
      <SizeGuideToggle
        items={sizes.flatMap(({ name }) =>
          getShownSize(name) ? { title: name, value: name } : [],
        )}
        selectedValue={size}
        onSelect={setSize}
      />
      {modelInfo ? (
        <View style={styles.model}>
          <Typography uppercase accessibilityRole="header">
            {t('sizeGuide.modelMeasurements')}
          </Typography>
          {heightText && modelSize ? (
            <Typography testID={appTestIDs.SizeGuide.modelMeasurementText}>
              {t('sizeGuide.modelSizeMessage', { height: heightText, size: modelSize })}
            </Typography>
          ) : null}
          {lengths
            .filter(({ name }) => name !== 'height')
            .map((length) => (
              <GridRow key={length.name}>
                <GridColumn size={3} style={styles.lengthName}>
                  <Typography>{mapSizeNameToTranslation(length.name, t)}</Typography>
                </GridColumn>
                <GridColumn size={9} style={styles.length}>
                  <Typography>{formatLength(length, unit, t)}</Typography>
                </GridColumn>
              </GridRow>
            ))}
        </View>
      ) : null}
    </ModalScrollView>
  );
}

const styles = createStyles({
  content: { padding: '$unit * 3', rowGap: '$unit * 4' },
  model: { rowGap: '$unit' },
  // On a narrow phone, three grid columns are too narrow for some of the words.
  lengthName: { minWidth: '$unit * 18' },
  length: { flexShrink: 1 },
});
