import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from './LoadFailed';
import { Loading } from './Loading';

type LoadedProps<Data> = {
  /** Of `useServerData`. */
  answer: { data?: Data; loading: boolean; failed?: boolean; fault?: string; run: () => unknown };
  children: (data: NonNullable<Data>) => ReactNode;
  /** What can be done all the same where the platform refuses the data: that may last, or mean that there is none yet. */
  refused?: ReactNode;
};

/** What can only be drawn with the platform's data: a spinner before, and after a failure the way to try again. */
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
