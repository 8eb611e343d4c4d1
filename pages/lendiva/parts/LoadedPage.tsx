import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { Loaded, useServerData } from '@/common';

type LoadedPageProps<Data> = {
  load: () => Promise<ServerReply<Data>>;
  /** Told of a refusal that gives no reason. */
  otherwise?: string;
  /** Loads again when it changes. */
  about?: unknown;
  children: (data: Data, reload: () => Promise<void>) => ReactNode;
};

/** A page that waits for one answer of the platform, and can ask again. */
export function LoadedPage<Data>({ load, about, otherwise = '查询失败！', children }: LoadedPageProps<Data>) {
  async function ask() {
    const reply = await load();
    return reply.success || reply.msg || !reply.code ? reply : { ...reply, msg: otherwise };
  }
  const answer = useServerData(ask, about);
  return (
    <View style={styles.page}>
      <Loaded answer={answer}>{(data) => children(data, answer.run)}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
