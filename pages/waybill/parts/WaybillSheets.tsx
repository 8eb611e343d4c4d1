/*
 * Builds the information sheets that open over the waybill details. A table maps each sheet name
 * to a function that turns the waybill into a title, a header and rows, and the component renders
 * one sheet per entry. The parent owns the visible name and clears it in `onClose`.
 */
import { InfoSheet, type LabelRow, LabelRows } from '@/common';

import type { WaybillDetail } from '../apiTypes';

export type SheetName = 'transport' | 'owner' | 'line';
type SheetContent = { title: string; header: { name?: string; tag?: string; subtitle?: string }; rows: LabelRow[] };

/**
 * Without a name the result is empty even if there is a phone number. A name without a number ends
 * in "-".
 */
const formatDriver = (name?: string, mobile?: string) => (name ? `${name} ${mobile || '-'}` : '');
/**
 * The number 0 counts as missing and gives an empty text, not "0h".
 */
const formatWithUnit = (value: number | string | null | undefined, unit: string) => (value ? `${value}${unit}` : '');

/**
 * The `Record` type makes the compiler demand a builder for every `SheetName`.
 */
const sheetBuilders: Record<SheetName, (detail: WaybillDetail) => SheetContent> = {
  transport: (detail) => ({
    title: '运力信息',
    header: { name: detail.carNo, subtitle: `挂车：${detail.trailerCarNo || '--'}` },
    rows: [
      ['车型', detail.trailerCarType],
      ['车长', detail.trailercarLength],
      [
        '司机',
        [formatDriver(detail.driverName, detail.driverMobile), formatDriver(detail.copilotName, detail.copilotMobile)]
          .filter(Boolean)
          .join('\n'),
      ],
    ],
  }),
  // A `custType` of 2 is tagged "企业" and any other nonzero one "个人"; 0 or a missing type gets no
  // tag.
  owner: (detail) => ({
    title: '货主信息',
    header: {
      name: detail.custName,
      tag: detail.custType ? (detail.custType === 2 ? '企业' : '个人') : undefined,
    },
    rows: [
      ['业务联系人', detail.businessName],
      ['联系方式', detail.businessMobile],
    ],
  }),
  line: (detail) => ({
    title: '路线信息',
    header: { name: detail.roadName },
    rows: [
      ['标准油耗', formatWithUnit(detail.standardOilConsumption, 'L/百公里')],
      ['标准时效', formatWithUnit(detail.standardTimeInterval, 'h')],
    ],
  }),
};

type WaybillSheetsProps = { visibleSheet: SheetName | null; detail: WaybillDetail; onClose: () => void };

/** The sheets with details about the vehicle and its drivers, the cargo owner and the route line of a waybill. */
export function WaybillSheets({ visibleSheet, detail, onClose }: WaybillSheetsProps) {
  // Every builder runs on each render, also for hidden sheets, so builders must cope with missing
  // fields.
  return (Object.keys(sheetBuilders) as SheetName[]).map((name) => {
    const { title, header, rows } = sheetBuilders[name](detail);
    return (
      <InfoSheet key={name} visible={visibleSheet === name} onClose={onClose} title={title} header={header}>
        <LabelRows rows={rows} placeholder="--" />
      </InfoSheet>
    );
  });
}
