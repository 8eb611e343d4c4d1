import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { Loaded, useServerData } from '@/common';

type DataPageProps<Data> = {
  load: () => Promise<ServerReply<Data>>;
  /** The message to show if the platform refuses without a reason. */
  fallbackMessage?: string;
  /** The page reloads when this value changes. */
  reloadKey?: unknown;
  children: (data: Data, reload: () => Promise<void>) => ReactNode;
};

/** A page that needs the reply to one request, and offers to reload if the request fails. */
export function DataPage<Data>({ load, reloadKey, fallbackMessage = '查询失败！', children }: DataPageProps<Data>) {
  async function loadWithFallbackMessage() {
    const reply = await load();
    return reply.success || reply.msg || reply.isLost ? reply : { ...reply, msg: fallbackMessage };
  }
  const result = useServerData(loadWithFallbackMessage, reloadKey);
  return (
    <View style={styles.page}>
      <Loaded result={result}>{(data) => children(data, result.reload)}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
