import { RecordHeading } from '@/common';

import type { Waybill } from './waybill';

/** The fields by which users recognise a waybill. Lists pass them to forms, whose own data may lack them. */
export type WaybillLabel = Pick<Waybill, 'carNo' | 'createTime'>;

/** Says which truck a form is about, and which of its waybills. */
export const WaybillHeading = ({ carNo, createTime }: WaybillLabel) => (
  <RecordHeading title={carNo} details={[createTime && `创建时间：${createTime}`]} />
);
