import type { ReactElement, ReactNode } from 'react';

import { RichText } from '../../../i18n/RichText';
import { GridColumn } from '../../../ui/layout/GridColumn';
import { GridRow } from '../../../ui/layout/GridRow';
import { Container } from '../../../ui/layout/Container';
import { Typography } from '../../../ui/Typography';

type CheckoutLegalNoticeProps = {
  text:
    | string
    | {
        /** The words of the first link stand in the tag "0", those of the second in "1" … */
        children: string;
        components: readonly ReactElement<{ children?: ReactNode }>[];
      };
};

/** What the law wants to be said beside the prices. */
export function CheckoutLegalNotice({ text }: CheckoutLegalNoticeProps) {
  return (
    <Container>
      <GridRow>
        <GridColumn size={3} />
        <GridColumn size={9}>
          <Typography size="sm">
            {typeof text === 'string' ? (
              text
            ) : (
              <RichText
                text={text.children}
                components={Object.fromEntries(text.components.entries())}
              />
            )}
          </Typography>
        </GridColumn>
      </GridRow>
    </Container>
  );
}
