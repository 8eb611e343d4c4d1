import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from './LoadFailed';
import { Loading } from './Loading';

type LoadedProps<Data> = {
  /** The result of `useServerData`. */
  answer: { data?: Data; loading: boolean; failed?: boolean; fault?: string; run: () => unknown };
  children: (data: NonNullable<Data>) => ReactNode;
  /**
   * Actions that stay available if the platform refuses to return the data. The refusal may be permanent, or only mean
   * that there is no data yet.
   */
  refused?: ReactNode;
};

/**
 * Renders content that needs data from the platform. Shows a spinner until the data arrives, and a retry button after a
 * failure.
 */
export function Loaded<Data>({ answer, children, refused }: LoadedProps<Data>) {
  const { data, loading, failed = true, fault, run } = answer;
  if (data !== undefined && data !== null) return children(data);
  if (loading) return <Loading />;
  return (
    <>
      <View style={styles.failed}>
        <LoadFailed reason={failed ? fault : '未获取到数据，请稍后重试'} onRetry={run} />
      </View>
      {fault ? refused : null}
    </>
  );
}

const styles = StyleSheet.create({ failed: { flex: 1, justifyContent: 'center' } });
