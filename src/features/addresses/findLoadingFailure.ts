import type { LoadingFailure } from '../../ui/forms/TextSelectField';

type Question = { error?: unknown; loading: boolean; refetch: () => Promise<unknown> };

/** Why a list to choose from is missing, with another try. */
export const findLoadingFailure = (
  list: object | undefined,
  { error, loading, refetch }: Question,
): LoadingFailure | undefined =>
  list || loading ? undefined : { error, onRetry: () => void refetch().catch(() => {}) };
