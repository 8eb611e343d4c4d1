import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ServerReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { Loaded, type ServerData } from '@/common';

/** Returns `load` with a message for the user if the platform refuses without a reason. */
export const withFallbackMessage =
  <Inputs extends unknown[], Data>(load: (...inputs: Inputs) => Promise<ServerReply<Data>>, message = '查询失败！') =>
  async (...inputs: Inputs): Promise<ServerReply<Data>> => {
    const reply = await load(...inputs);
    return reply.success || reply.msg || reply.isLost ? reply : { ...reply, msg: message };
  };

type DataPageProps<Data> = { result: ServerData<Data>; children: (data: NonNullable<Data>) => ReactNode };

/** A page that needs the reply to one request, and offers to reload if the request fails. */
export function DataPage<Data>({ result, children }: DataPageProps<Data>) {
  return (
    <View style={styles.page}>
      <Loaded result={result}>{children}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
