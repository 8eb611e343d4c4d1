import { InputCell, SelectCell } from '@/business/insurance';
import { showOptionPicker } from '@/common';

import type { InsuranceParty } from '../application';
import { isCompany, isPerson, partyTypes } from '../draft';

type PartyFieldsProps = {
  /** The role of the party, such as "所有人". */
  role: string;
  party: InsuranceParty;
  onChange: (changes: Partial<InsuranceParty>) => unknown;
  onSelectCompany: () => unknown;
};

/**
 * Fields for the vehicle's owner, the insured party or the policy holder: a person with a name and phone number, or a
 * company that the platform knows.
 */
export function PartyFields({ role, party, onChange, onSelectCompany }: PartyFieldsProps) {
  const selectType = () =>
    showOptionPicker(`选择${role}类型`, partyTypes, party.type?.name, (type) => onChange({ type }));
  return (
    <>
      <SelectCell
        label={`${role}类型`}
        value={party.type?.name}
        onSelect={selectType}
        bottomLine={Boolean(party.type)}
      />
      {isPerson(party) ? (
        <>
          <InputCell
            label={role === '投保人' ? '投保人姓名' : role}
            value={party.name}
            onChangeText={(name) => onChange({ name })}
            maxLength={20}
          />
          <InputCell
            label={`${role}电话`}
            value={party.phone}
            onChangeText={(phone) => onChange({ phone })}
            keyboardType="phone-pad"
            maxLength={11}
            bottomLine={false}
          />
        </>
      ) : null}
      {isCompany(party) ? (
        <SelectCell label={role} value={party.name} onSelect={onSelectCompany} bottomLine={false} />
      ) : null}
    </>
  );
}
