/*
 * Lists an application's number, vehicle, owner, insured party and holder as labelled rows. The
 * applicant, insurance type and insurer get a row just when they have a name, and the owner's
 * phone appears for owner type 1 alone.
 */
import { LabelRows } from '@/common';
import { SectionCard } from '@/common/details/SectionCard';

import type { ApplyRecord } from '../application';

/**
 * Number() makes 2 and "2" both give 企业. Any other defined value, such as 1, gives 个人, while
 * undefined stays undefined so that no kind is claimed.
 */
const kindOf = (type?: number) => (type === undefined ? undefined : Number(type) === 2 ? '企业' : '个人');

/** The vehicle and the parties of an application. */
export const SeeApplyFacts = ({ record }: { record: ApplyRecord }) => (
  <SectionCard>
    <LabelRows
      rows={[
        ['申请编号', record.applyNo],
        Boolean(record.applyRefName) && ['申请人', record.applyRefName],
        ['提交时间', record.createTime],
        ['车牌号', record.plateNumber, '无'],
        ['车架号', record.vehicleNo],
        ['车辆类型', record.carType?.name],
        ['所有人类型', kindOf(record.ownerRefType)],
        ['所有人', record.ownerRefName],
        Number(record.ownerRefType) === 1 && ['所有人电话', record.ownerRefPhone],
        ['被保险人类型', kindOf(record.insuredRefType)],
        ['被保险人', record.insuredRefName],
        ['投保人类型', kindOf(record.holdRefType)],
        ['投保人', record.holdRefName],
        Boolean(record.insuranceType?.name) && ['保险类型', record.insuranceType?.name],
        Boolean(record.insuranceEnterpriseName) && ['保险公司', record.insuranceEnterpriseName],
      ]}
    />
  </SectionCard>
);
