import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from './LoadFailed';
import { Loading } from './Loading';

type LoadedProps<Data> = {
  /** The result of `useServerData`. */
  result: { data?: Data; loading: boolean; failed?: boolean; failureReason?: string; reload: () => unknown };
  children: (data: NonNullable<Data>) => ReactNode;
  /**
   * Actions that stay available if the platform refuses to return the data. The refusal may be permanent, or only mean
   * that there is no data yet.
   */
  actionsIfRefused?: ReactNode;
};

/**
 * Renders content that needs data from the platform. Shows a spinner until the data arrives, and a retry button after a
 * failure.
 */
export function Loaded<Data>({ result, children, actionsIfRefused }: LoadedProps<Data>) {
  const { data, loading, failed = true, failureReason, reload } = result;
  if (data !== undefined && data !== null) return children(data);
  if (loading) return <Loading />;
  return (
    <>
      <View style={styles.failed}>
        <LoadFailed reason={failed ? failureReason : '未获取到数据，请稍后重试'} onRetry={reload} />
      </View>
      {failureReason ? actionsIfRefused : null}
    </>
  );
}

const styles = StyleSheet.create({ failed: { flex: 1, justifyContent: 'center' } });
