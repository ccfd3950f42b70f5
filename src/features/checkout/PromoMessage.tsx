import { RichText } from '../../i18n/RichText';
import { TextLink } from '../../ui/TextLink';
import { Typography } from '../../ui/Typography';

export type PromoMessageProps = {
  /** Rich text: `<0>…</0>` is the first link, `<1>…</1>` the second one. */
  content: string;
  linkPressHandlers?: readonly (() => void)[];
};

/** A promotional text from the remote settings. */
export function PromoMessage({ content, linkPressHandlers = [] }: PromoMessageProps) {
  const links = linkPressHandlers.map((openLink, index) => [
    index,
    <TextLink key={index} underline onPress={openLink} testID={`promoMessageLink_${index}`} />,
  ]);
  return (
    <Typography size="md">
      <RichText text={content} components={Object.fromEntries(links)} />
    </Typography>
  );
}
