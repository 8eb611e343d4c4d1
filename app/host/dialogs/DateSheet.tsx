import { useRef, useState } from 'react';

import { clampTime, columnsOf, type DatePickerOptions, formatTime, getColumnLabels, getInitialTime } from '../dates';

import { PickerHeader } from './PickerHeader';
import { Sheet } from './Sheet';
import { Wheels } from './Wheels';

export type DateSheetProps = DatePickerOptions & { title?: string; themeColor?: string; wrapSelectorWheel?: boolean };
type CloseProps = { onClose(text?: string): void };

/** Lets the user choose a date, a time or both. Values beyond the limits are not offered. */
export function DateSheet({ title, themeColor, wrapSelectorWheel, onClose, ...options }: DateSheetProps & CloseProps) {
  const [{ time: initialTime, limits }] = useState(() => getInitialTime(options));
  const [time, setTime] = useState(initialTime);
  const { ranges } = clampTime(time, limits);
  const parts = columnsOf(options.format);
  const positions = parts.map((part) => time[part] - ranges[part][0]);
  const positionsRef = useRef([...positions]);

  const getTimeAt = (newPositions: number[]) => {
    const newTime = [...time];
    parts.forEach((part, i) => (newTime[part] = ranges[part][0] + newPositions[i]));
    return clampTime(newTime, limits).time;
  };

  return (
    <Sheet onDismiss={() => onClose()}>
      <PickerHeader
        title={title}
        confirmColor={themeColor}
        onCancel={() => onClose()}
        onConfirm={() => onClose(formatTime(getTimeAt(positionsRef.current), options.format))}
      />
      <Wheels
        columns={parts.map((part) => getColumnLabels(part, ranges[part]))}
        positions={positions}
        positionsRef={positionsRef}
        wrap={wrapSelectorWheel}
        onChange={(newPositions) => setTime(getTimeAt(newPositions))}
      />
    </Sheet>
  );
}
