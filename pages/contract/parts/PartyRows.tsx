/*
 * Edits the signing parties as a controlled list: each change goes to `onChange` as a complete new
 * list, and nothing is stored here. Names are edited in place, removal filters a party out, and
 * adding is left to `withNewParty`, whose empty result is taken as the limit being reached.
 */
import { StyleSheet } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Party } from '@/business/contracts/apiTypes';
import { FormInput, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { withNewParty } from '../contractForm';

import { formStyles } from './formStyles';

/**
 * `signerType` is used as the React key, so it must be unique among the parties.
 */
type PartyRowsProps = { parties: Party[]; onChange: (parties: Party[]) => void };

/** The parties that sign a contract: at least two, at most ten. */
export function PartyRows({ parties, onChange }: PartyRowsProps) {
  function addParty() {
    // A falsy result means that no party can be added. The list then stays as it is and a tip
    // appears.
    const newParties = withNewParty(parties);
    if (newParties) onChange(newParties);
    else tip('以达到签署方限制'); // sic
  }
  // Copies only the renamed party; the others keep their identity.
  const changeSignerName = (position: number, signerName: string) =>
    onChange(parties.map((party, index) => (index === position ? { ...party, signerName } : party)));

  // `index > 1` starts the delete button at the third row, so the first two parties stay. Removal
  // compares object identity, so it takes out exactly the pressed party.
  return (
    <>
      {parties.map((party, index) => (
        <FormInput
          key={party.signerType}
          label={`${party.signerType}方`}
          value={party.signerName ?? ''}
          onChange={(name) => changeSignerName(index, name)}
          iconVisible={index > 1}
          renderRight={() => (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel={`删除${party.signerType}方`}
              hitSlop={8}
              onPress={() => onChange(parties.filter((other) => other !== party))}
              style={styles.removeButton}
            >
              <Picture name="iconDeleteCircleRed" />
            </Touchable>
          )}
          style={formStyles.row}
        />
      ))}
      <Touchable accessibilityRole="button" onPress={addParty} style={styles.addButton}>
        <Picture name="iconAddBlue" />
        <Text style={styles.addButtonText}>添加签署方</Text>
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  removeButton: { marginLeft: px2dp(16) },
  addButton: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  addButtonText: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.primary4 },
});
