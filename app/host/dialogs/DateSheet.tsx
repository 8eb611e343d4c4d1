import { useRef, useState } from 'react';

import { columnsOf, type DateWish, fit, openingOf, textsOf, write } from '../dates';

import { Sheet } from './Sheet';
import { SheetHead } from './SheetHead';
import { Wheels } from './Wheels';

export type DateSheetProps = DateWish & { title?: string; themeColor?: string; wrapSelectorWheel?: boolean };
type Answer = { answer(text?: string): void };

/** Lets the user choose a date, a time or both. Values beyond the limits are not offered. */
export function DateSheet({ title, themeColor, wrapSelectorWheel, answer, ...wish }: DateSheetProps & Answer) {
  const [{ time: start, limits }] = useState(() => openingOf(wish));
  const [time, setTime] = useState(start);
  const { ranges } = fit(time, limits);
  const parts = columnsOf(wish.format);
  const positions = parts.map((part) => time[part] - ranges[part][0]);
  const live = useRef([...positions]);

  const timeAt = (places: number[]) => {
    const turned = [...time];
    parts.forEach((part, i) => (turned[part] = ranges[part][0] + places[i]));
    return fit(turned, limits).time;
  };

  return (
    <Sheet onDismiss={() => answer()}>
      <SheetHead
        title={title}
        confirmColor={themeColor}
        onCancel={() => answer()}
        onConfirm={() => answer(write(timeAt(live.current), wish.format))}
      />
      <Wheels
        columns={parts.map((part) => textsOf(part, ranges[part]))}
        positions={positions}
        live={live}
        wrap={wrapSelectorWheel}
        onTurn={(places) => setTime(timeAt(places))}
      />
    </Sheet>
  );
}
