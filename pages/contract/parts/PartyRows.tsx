import { StyleSheet } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { FormInput, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Party } from '../contract';
import { withParty } from '../contractForm';

import { formRow } from './formRow';

type PartyRowsProps = { parties: Party[]; onChange: (parties: Party[]) => void };

/** The parties that sign a contract: at least two, at most ten. */
export function PartyRows({ parties, onChange }: PartyRowsProps) {
  function add() {
    const more = withParty(parties);
    if (more) onChange(more);
    else tip('以达到签署方限制'); // sic
  }
  const rename = (position: number, signerName: string) =>
    onChange(parties.map((party, index) => (index === position ? { ...party, signerName } : party)));

  return (
    <>
      {parties.map((party, position) => (
        <FormInput
          key={party.signerType}
          label={`${party.signerType}方`}
          value={party.signerName ?? ''}
          onChange={(name) => rename(position, name)}
          iconVisible={position > 1}
          renderRight={() => (
            <Touchable
              accessibilityRole="button"
              accessibilityLabel={`删除${party.signerType}方`}
              hitSlop={8}
              onPress={() => onChange(parties.filter((other) => other !== party))}
              style={styles.remove}
            >
              <Picture name="iconDeleteCircleRed" />
            </Touchable>
          )}
          style={formRow.row}
        />
      ))}
      <Touchable accessibilityRole="button" onPress={add} style={styles.add}>
        <Picture name="iconAddBlue" />
        <Text style={styles.addText}>添加签署方</Text>
      </Touchable>
    </>
  );
}

const styles = StyleSheet.create({
  remove: { marginLeft: px2dp(16) },
  add: {
    height: px2dp(104),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(12),
    backgroundColor: Colors.fill1,
  },
  addText: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.primary4 },
});
