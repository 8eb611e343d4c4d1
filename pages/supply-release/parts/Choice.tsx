/*
 * Adds a title, with a star if the field is required, to a group of number-valued option cards.
 * The remaining props go to `OptionCards` unchanged, and their types are taken from that
 * component.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Text } from '@/common';

import { fieldStyles } from './fieldStyles';
import { OptionCards } from './OptionCards';

type ChoiceProps = ComponentProps<typeof OptionCards<number>> & { title: string; required?: boolean };

/** A form field that shows its options next to each other. */
export const Choice = ({ title, required, ...cards }: ChoiceProps) => (
  <View accessibilityLabel={title} style={fieldStyles.choice}>
    <Text style={fieldStyles.choiceTitle}>
      {required ? <Text style={fieldStyles.star}>*</Text> : null}
      {title}
    </Text>
    <OptionCards<number> {...cards} />
  </View>
);
