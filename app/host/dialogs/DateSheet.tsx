/*
 * Connects the date calculations to a sheet of wheels. The chosen time is kept as a list of parts,
 * and each wheel shows one part as a position within its current range. A turn of a wheel is
 * converted back to a time, clamped and stored, which yields new ranges and labels for the next
 * render.
 */
import { useRef, useState } from 'react';

import {
  clampTime,
  type DatePickerOptions,
  formatTimeParts,
  getColumnLabels,
  getInitialTimeAndLimits,
  getPartIndexes,
} from '../dates';

import { PickerHeader } from './PickerHeader';
import { Sheet } from './Sheet';
import { Wheels } from './Wheels';

export type DateSheetProps = DatePickerOptions & { title?: string; themeColor?: string; wrapSelectorWheel?: boolean };
/**
 * Closing without `text` means that the user cancelled.
 */
type CloseProps = { onClose(text?: string): void };

/** Lets the user choose a date, a time or both. Values beyond the limits are not offered. */
export function DateSheet({ title, themeColor, wrapSelectorWheel, onClose, ...options }: DateSheetProps & CloseProps) {
  // The start time and limits are calculated once, so later renders can't reset the user's choice.
  const [{ time: initialTime, limits }] = useState(() => getInitialTimeAndLimits(options));
  const [time, setTime] = useState(initialTime);
  const { ranges } = clampTime(time, limits);
  const partIndexes = getPartIndexes(options.format);
  // A position counts from the start of the range: if years start at 2020, 2024 is at position 4.
  const positions = partIndexes.map((partIndex) => time[partIndex] - ranges[partIndex][0]);
  // `Wheels` shares this ref, and confirming reads the positions from it instead of from the
  // state.
  const positionsRef = useRef([...positions]);

  // Reverses the calculation of `positions`. Parts that the format leaves out keep their value,
  // and clamping is needed because a change to one part can push another beyond the limits.
  const getTimeAt = (newPositions: number[]) => {
    const newTime = [...time];
    partIndexes.forEach((partIndex, i) => (newTime[partIndex] = ranges[partIndex][0] + newPositions[i]));
    return clampTime(newTime, limits).time;
  };

  return (
    <Sheet onDismiss={() => onClose()}>
      <PickerHeader
        title={title}
        confirmColor={themeColor}
        onCancel={() => onClose()}
        onConfirm={() => onClose(formatTimeParts(getTimeAt(positionsRef.current), options.format))}
      />
      <Wheels
        columns={partIndexes.map((partIndex) => getColumnLabels(partIndex, ranges[partIndex]))}
        positions={positions}
        positionsRef={positionsRef}
        isEndless={wrapSelectorWheel}
        onChange={(newPositions) => setTime(getTimeAt(newPositions))}
      />
    </Sheet>
  );
}
