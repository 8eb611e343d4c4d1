/*
 * Shows a bottom sheet in which the user searches for a trailer by its plate and presses a row to
 * select it. The search text is the `carNo` of the request to `getMountCarList`. The rows are the
 * suggested plate, if there is one, followed by the reply, and the pressed row goes to `getData`.
 */
import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, LoadFailed, Loading, QVEmpty, QVSearchBar, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';

type Trailer = { carNo: string };

type TrailerPlatePickerProps = {
  visible: boolean;
  title?: string;
  /** A plate to offer first, such as the plate of the trailer that is already coupled. */
  deafultCarNo?: string; // sic
  /** Asks the parent to hide the sheet. */
  changeVisible: () => void;
  /** Called with the selected trailer. The parent also has to hide the sheet. */
  getData: (trailer: Trailer) => unknown;
};

function TrailerList({ deafultCarNo, getData }: Pick<TrailerPlatePickerProps, 'deafultCarNo' | 'getData'>) {
  const [carNo, setCarNo] = useState('');
  // The search text starts empty, so the first request carries no plate to search for.
  const { data, loading, failed, failureReason, reload } = useServerData(api.dispatch.getMountCarList, { carNo });
  // The suggested plate stays on top whatever the search text is. It can also occur in the reply:
  // a suggestion A with the reply A, B gives A, A, B. The row keys therefore include the index, "A
  // 0" and "A 1", to stay unique.
  const trailers = [...(deafultCarNo ? [{ carNo: deafultCarNo }] : []), ...(data ?? [])];

  // The empty message waits until loading has ended without a failure, and appears only if there
  // is no suggested plate either. The spinner is limited to the time before any data exists.
  return (
    <>
      <QVSearchBar placeholder="输入车牌" onChange={setCarNo} />
      <FlatList
        data={trailers}
        keyExtractor={(trailer, index) => `${trailer.carNo} ${index}`}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={loading || failed ? null : <QVEmpty emptyImg="empty07" desc="没有找到挂车" />}
        ListFooterComponent={
          failed ? (
            <LoadFailed reason={failureReason} onRetry={reload} />
          ) : loading && !data ? (
            <Loading style={styles.loading} />
          ) : null
        }
        renderItem={({ item }) => (
          <Touchable accessibilityRole="button" onPress={() => getData(item)} style={styles.row}>
            <Text style={styles.plate}>{item.carNo}</Text>
            <Picture name="iconRightGray02" />
          </Touchable>
        )}
      />
    </>
  );
}

/** A sheet to select one of the company's trailers. */
export const TrailerPlatePicker = ({
  visible,
  title = '选择挂车车牌',
  changeVisible,
  ...listProps
}: TrailerPlatePickerProps) => (
  <BottomSheet visible={visible} onClose={changeVisible} title={title} height="68%">
    <TrailerList {...listProps} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  loading: { paddingVertical: px2dp(40) },
  row: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  plate: { fontSize: px2dp(30), color: Colors.text5 },
});
