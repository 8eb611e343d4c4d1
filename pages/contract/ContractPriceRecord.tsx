/*
 * Lists the letters for one `contractNo` and shows their images in a viewer on top of the list. A
 * tapped item passes its file IDs and the position of the image, which open the viewer; closing it
 * clears them again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import type { ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { fileUrlOf, QVHeader, QVImageViewer, QVListView } from '@/common';

import { ContractPriceRecordItem } from './parts/ContractPriceRecordItem';

/** The price adjustment letters of a contract. */
export function ContractPriceRecord({ route }: ScreenProps<'ContractPriceRecord'>) {
  const { contractNo } = route.params;
  // Also decides whether the viewer is open: undefined means closed. Keeping the IDs and the index
  // in one state means that they change together, so the index can't refer to another letter's
  // images.
  const [preview, setPreview] = useState<{ fileIds: string[]; index: number }>();
  return (
    <View style={styles.page}>
      <QVHeader title="调价函记录" />
      <QVListView
        {...lists.contract.queryAdjustPriceList}
        isPagination={false}
        params={{ contractNo }}
        renderRow={(letter) => (
          <ContractPriceRecordItem letter={letter} onView={(fileIds, index) => setPreview({ fileIds, index })} />
        )}
        emptyText="暂未搜索到相关信息"
      />
      <QVImageViewer
        visible={preview !== undefined}
        imageUrls={(preview?.fileIds ?? []).map((id) => ({ url: fileUrlOf(id) }))}
        index={preview?.index}
        closeIcon
        onClose={() => setPreview(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
