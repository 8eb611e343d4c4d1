/*
 * Renders the instalment channel as a selectable row and, while it is selected, tiles for the
 * period and the account mode below it. It keeps no state: the chosen plan lives in
 * `selection.fields`, which the parent passes in, and each accepted tap hands a complete new
 * selection to `onSelect`. A tap on the row starts from the default plan, whereas a tap on a tile
 * changes one field of the current plan.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';

import { type Channel, type PaymentSelection, selectionForChannel } from './channels';
import { OptionCheckBox } from './OptionCheckBox';
import { PayTypeRow } from './PayTypeRow';

type FactoringChannelProps = {
  channel: Channel;
  logo: string;
  selection?: PaymentSelection;
  onSelect: (selection: PaymentSelection) => void;
  onFailedChannelPress: (channel: Channel) => void;
};

/** The channel for payment in instalments. Once it is selected, it also asks for the plan. */
export function FactoringChannel({ channel, logo, selection, onSelect, onFailedChannelPress }: FactoringChannelProps) {
  // Compares object identity, so `selection` has to hold the very object passed as `channel`; an
  // equal copy would leave the row unchecked and the plan hidden.
  const isSelected = selection?.channel === channel;
  const { periods = [], accountMode = [] } = channel.factoringOptions ?? {};
  // Merges into the current fields, so that the other choice and the channel codes survive: plan
  // '3' with mode 'A' becomes plan '6' with mode 'A'.
  const changePlan = (fields: PaymentSelection['fields']) =>
    selection && onSelect({ channel, fields: { ...selection.fields, ...fields } });
  // Only an explicit `false` in `success` diverts the tap to `onFailedChannelPress`; if the field
  // is missing, the channel can still be selected.
  return (
    <>
      <PayTypeRow
        isCheck
        icon={logo}
        label={channel.paymentBrandName}
        checked={isSelected}
        onChecked={() =>
          channel.success === false ? onFailedChannelPress(channel) : onSelect(selectionForChannel(channel))
        }
      />
      {isSelected ? (
        <View style={styles.plan}>
          <Text style={styles.title}>选择分期数</Text>
          <View style={styles.tiles}>
            {periods.map(({ code, name = '' }) => (
              <OptionCheckBox
                key={code}
                label={name}
                checked={code === selection.fields.factoryTypeId}
                onChange={() => changePlan({ factoryTypeId: code })}
                style={styles.period}
              />
            ))}
          </View>
          <Text style={styles.title}>账户模式</Text>
          {accountMode
            .filter(({ other }) => other)
            .map(({ code, name, other }) => (
              <OptionCheckBox
                key={code}
                label={`${name} (${other})`}
                checked={code === selection.fields.accountMode}
                onChange={() => changePlan({ accountMode: code })}
                style={styles.mode}
              />
            ))}
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  plan: { marginLeft: px2dp(64), paddingBottom: px2dp(28) },
  title: { marginVertical: px2dp(16), fontSize: px2dp(28), fontWeight: 'bold', color: '#222' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16) },
  period: { width: '31%' },
  mode: { marginBottom: px2dp(16) },
});
