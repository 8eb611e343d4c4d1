import { useRef, useState } from 'react';

import { addDialog } from './dialogs';
import { PickerHeader, type PickerHeaderProps } from './PickerHeader';
import { Sheet } from './Sheet';
import { Wheels } from './Wheels';

export type WheelSheetProps = PickerHeaderProps & {
  columns: string[][];
  /** The selected label of each column. If a column does not contain it, the first label is selected. */
  selectedTexts?: string[];
  textColor?: string;
  backgroundColor?: string;
  /** Whether the wheels wrap around from the last label to the first. */
  isEndless?: boolean;
  /** Called when all wheels have stopped. */
  onSelect?(texts: string[], positions: number[]): void;
  onConfirm(texts: string[], positions: number[]): void;
  onCancel?(): void;
};

/**
 * Lets the user choose one label from each column. Covers only its parent; `showWheelPicker` covers the whole screen.
 */
export function WheelSheet({
  columns,
  selectedTexts = [],
  isEndless,
  textColor,
  backgroundColor,
  ...rest
}: WheelSheetProps) {
  const { onSelect, onConfirm, onCancel = () => {}, ...headerProps } = rest;
  const [positions, setPositions] = useState(() =>
    columns.map((rows, i) => Math.max(0, rows.indexOf(selectedTexts[i]))),
  );
  const positionsRef = useRef([...positions]);
  const getTextsAt = (rowIndexes: number[]) => columns.map((rows, i) => rows[rowIndexes[i]]);

  function changePositions(newPositions: number[]) {
    setPositions(newPositions);
    onSelect?.(getTextsAt(newPositions), newPositions);
  }
  function confirm() {
    // If a column is empty, there is nothing to confirm.
    if (columns.every((rows) => rows.length)) onConfirm(getTextsAt(positionsRef.current), [...positionsRef.current]);
    else onCancel();
  }
  return (
    <Sheet onDismiss={onCancel} backgroundColor={backgroundColor}>
      <PickerHeader {...headerProps} onCancel={onCancel} onConfirm={confirm} />
      <Wheels
        columns={columns}
        positions={positions}
        positionsRef={positionsRef}
        isEndless={isEndless}
        color={textColor}
        onChange={changePositions}
      />
    </Sheet>
  );
}

/** Shows a wheel picker on top of everything until the user confirms or cancels, or the returned function is called. */
export function showWheelPicker({ onConfirm, onCancel, ...props }: WheelSheetProps) {
  const cancel = () => {
    close();
    onCancel?.();
  };
  const confirm: WheelSheetProps['onConfirm'] = (texts, positions) => {
    close();
    onConfirm(texts, positions);
  };
  const close = addDialog(<WheelSheet {...props} onConfirm={confirm} onCancel={cancel} />, cancel);
  return close;
}
