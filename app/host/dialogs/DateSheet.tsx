import { useRef, useState } from 'react';

import { clampTime, columnLabels, columnsOf, type DatePickerOptions, formatTime, getInitialTime } from '../dates';

import { PickerHeader } from './PickerHeader';
import { Sheet } from './Sheet';
import { Wheels } from './Wheels';

export type DateSheetProps = DatePickerOptions & { title?: string; themeColor?: string; wrapSelectorWheel?: boolean };
type Answer = { onClose(text?: string): void };

/** Lets the user choose a date, a time or both. Values beyond the limits are not offered. */
export function DateSheet({ title, themeColor, wrapSelectorWheel, onClose, ...wish }: DateSheetProps & Answer) {
  const [{ time: start, limits }] = useState(() => getInitialTime(wish));
  const [time, setTime] = useState(start);
  const { ranges } = clampTime(time, limits);
  const parts = columnsOf(wish.format);
  const positions = parts.map((part) => time[part] - ranges[part][0]);
  const live = useRef([...positions]);

  const timeAt = (places: number[]) => {
    const turned = [...time];
    parts.forEach((part, i) => (turned[part] = ranges[part][0] + places[i]));
    return clampTime(turned, limits).time;
  };

  return (
    <Sheet onDismiss={() => onClose()}>
      <PickerHeader
        title={title}
        confirmColor={themeColor}
        onCancel={() => onClose()}
        onConfirm={() => onClose(formatTime(timeAt(live.current), wish.format))}
      />
      <Wheels
        columns={parts.map((part) => columnLabels(part, ranges[part]))}
        positions={positions}
        positionsRef={live}
        wrap={wrapSelectorWheel}
        onChange={(places) => setTime(timeAt(places))}
      />
    </Sheet>
  );
}
