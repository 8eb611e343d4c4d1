import dayjs from 'dayjs';

import { DataModule } from '@/app/host';
import { Colors } from '@/app/theme';
import { TimeRangeSheet } from '@/common/picking/TimeRangeSheet';

import { type TrackRangeKind, trackRangeRules, validateRange } from './trackRange';

type TrackTimeRangePickerProps = {
  /** The precision of the range: to the minute (up to three days), or whole days (up to seven). */
  kind: TrackRangeKind;
  startDate: string;
  endDate: string;
  onClose: () => unknown;
  search: (startDate: string, endDate: string) => unknown;
};

/** Lets the user limit a track to a few hours or days. Initially, the current range is selected. */
export function TrackTimeRangePicker({ kind, search, ...props }: TrackTimeRangePickerProps) {
  const { maxDays, format, pickerFormat } = trackRangeRules[kind];
  return (
    <TimeRangeSheet
      {...props}
      selectTime={() =>
        DataModule.selectDate({
          format: pickerFormat,
          title: '时间选择',
          themeColor: Colors.primary4,
          showFocusDateInfo: 0,
          defaultTime: dayjs().format(format),
          ...(kind === 'days' && { maxTime: dayjs().format(format) }),
        })
      }
      validate={(startDate, endDate) => validateRange(kind, startDate, endDate)}
      note={`注：最长可选${maxDays}天，最早可查看近30天轨迹`}
      onConfirm={search}
    />
  );
}
