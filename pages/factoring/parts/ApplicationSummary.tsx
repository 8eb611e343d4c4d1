/*
 * Lists an application's main data as label rows, with the owner and the insured party built by
 * the same helper.
 */
import { type LabelRow, LabelRows } from '@/common';

import type { Application, InsuranceParty } from '../application';
import { isPerson } from '../draft';

/**
 * The role is the prefix of the labels, as in "所有人类型" and "所有人电话". A party that isn't a person
 * gets `false` instead of a phone row.
 */
const createPartyRows = (role: string, party: InsuranceParty): (LabelRow | false)[] => [
  [`${role}类型`, party.type?.name],
  [role, party.name],
  isPerson(party) && [`${role}电话`, party.phone],
];

/** Shows the vehicle of an application, its owner and the insured party. */
export const ApplicationSummary = ({ application }: { application: Application }) => (
  <LabelRows
    rows={[
      ...createPartyRows('所有人', application.owner),
      ...createPartyRows('被保险人', application.insured),
      ['车辆类型', application.carType?.name],
      ['车架号', application.vehicleNo],
      ['车牌号', application.plateNumber, '无'],
    ]}
  />
);
