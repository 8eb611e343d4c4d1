/*
 * Puts a title above a group of option cards with numeric values and passes the card props through
 * unchanged.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Text } from '@/common';

import { fieldStyles } from './fieldStyles';
import { OptionCards } from './OptionCards';

/**
 * `required` only adds the star to the title. It doesn't check that an option is selected.
 */
type OptionFieldProps = ComponentProps<typeof OptionCards<number>> & { title: string; required?: boolean };

/** A form field that shows its options next to each other. */
export const OptionField = ({ title, required, ...cardsProps }: OptionFieldProps) => (
  <View accessibilityLabel={title} style={fieldStyles.optionField}>
    <Text style={fieldStyles.optionTitle}>
      {required ? <Text style={fieldStyles.star}>*</Text> : null}
      {title}
    </Text>
    <OptionCards<number> {...cardsProps} />
  </View>
);
