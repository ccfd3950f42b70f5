import { RichText } from '../../i18n/RichText';
import { TextLink } from '../../ui/TextLink';
import { Typography } from '../../ui/Typography';

export type PromoMessageProps = {
  /** The words of the first link stand in the tag "0", those of the second in "1" … */
  content: string;
  linkPressHandlers?: readonly (() => void)[];
};

/** A promotional text of the remote settings. */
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
