import { LoadingTransitionView } from '../feedback/LoadingTransitionView';
import { HeaderMedium, type HeaderMediumProps } from './HeaderMedium';
import { HeaderSmall, type HeaderSmallProps } from './HeaderSmall';

export type SectionHeaderProps = { withLoadingAnimation?: boolean } & (
  ({ size: 'sm' } & HeaderSmallProps) | ({ size: 'md' } & HeaderMediumProps)
);

export function SectionHeader({ withLoadingAnimation, ...header }: SectionHeaderProps) {
  return (
    <LoadingTransitionView loading={header.loading} withLoadingAnimation={withLoadingAnimation}>
      {({ loading }) =>
        header.size === 'sm' ? (
          <HeaderSmall {...header} loading={loading} />
        ) : (
          <HeaderMedium {...header} loading={loading} />
        )
      }
    </LoadingTransitionView>
  );
}
