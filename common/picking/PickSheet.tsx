import type { DimensionValue } from 'react-native';

import { BottomSheet } from '../layers/BottomSheet';

import { PickList, type PickListProps } from './PickList';

type PickSheetProps<Row> = PickListProps<Row> & {
  visible: boolean;
  onClose: () => void;
  title: string;
  height?: DimensionValue;
};

/** The same in a sheet; it closes itself when a row is taken. */
export function PickSheet<Row>({ visible, onClose, title, height = '80%', ...list }: PickSheetProps<Row>) {
  function take(row: Row) {
    onClose();
    return list.onPick(row);
  }
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title} height={height}>
      <PickList {...list} onPick={take} />
    </BottomSheet>
  );
}
