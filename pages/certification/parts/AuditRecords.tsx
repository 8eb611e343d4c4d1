/*
 * Shows the loading indicator, the list, an error or a note that there are no records, depending
 * on `result`. The caller makes the request and draws the rows, so the same list serves drivers
 * and vehicles. Pulling down and the retry button both call the caller's `reload`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, type ServerData } from '@/common';
import { PagedList } from '@/common/lists/PagedList';

import type { AuditRecord } from '../apiTypes';

type AuditRecordsProps<Row> = {
  result: ServerData<{ list?: Row[] }>;
  renderRow: (record: Row) => ReactNode;
};

/** Loads all applications at once. No user has more than 1,000. */
export const allRecordsParams = { pageNo: 1, pageSize: 1000 };

/** Lists the user's applications, newest first. Pulling down reloads them. */
export function AuditRecords<Row extends AuditRecord>({ result, renderRow }: AuditRecordsProps<Row>) {
  const { data, loading, failed, failureReason, reload } = result;
  // Only a load without earlier data replaces the page. During a reload with data, the rows stay
  // and the list shows the progress.
  if (!data && loading) return <Loading />;
  return (
    <View style={styles.page}>
      <PagedList
        rows={data?.list ?? []}
        keyOf={({ id }) => id}
        renderRow={renderRow}
        onReload={reload}
        reloading={loading}
        empty={
          failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : (
            <QVEmpty emptyImg="empty03" desc="暂无相关记录~" boxStyle={styles.empty} />
          )
        }
        footer={<View style={styles.bottomSpace} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  empty: { marginTop: 120 },
  bottomSpace: { height: 40 },
});
