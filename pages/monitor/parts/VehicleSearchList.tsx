import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { Colors } from '@/app/theme';
import { QVListView, SearchFilterBar } from '@/common';

type VehicleSearchListProps<Row> = ListSource<Row, { carNo: string }> & { renderRow: (row: Row) => ReactNode };

/** A list of vehicles that need attention, with a search by plate. */
export function VehicleSearchList<Row>({ renderRow, ...source }: VehicleSearchListProps<Row>) {
  const [carNo, setCarNo] = useState('');
  return (
    <View style={styles.page}>
      <SearchFilterBar placeholder="请输入车牌号查找" onChange={setCarNo} />
      <QVListView
        {...source}
        params={{ carNo }}
        keyProps="carId"
        renderRow={renderRow}
        emptyText="暂未搜索到相关信息"
        emptyImg="empty03"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
});
