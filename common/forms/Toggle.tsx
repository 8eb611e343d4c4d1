import { StyleSheet, Switch } from 'react-native';

import { Colors } from '@/app/theme';

type ToggleProps = { label: string; value: boolean; onValueChange: (isOn: boolean) => void };

/** An on/off switch in the app's colours. `label` tells screen readers what it switches. */
export const Toggle = ({ label, value, onValueChange }: ToggleProps) => (
  <Switch
    accessibilityLabel={label}
    value={value}
    onValueChange={onValueChange}
    trackColor={{ true: Colors.primary4, false: Colors.border2 }}
    thumbColor={Colors.fill1}
    // By default, browsers use their own colour for the knob of a switch that is on.
    {...{ activeThumbColor: Colors.fill1 }}
    style={styles.toggle}
  />
);

const styles = StyleSheet.create({ toggle: { transform: [{ scale: 0.8 }] } });
