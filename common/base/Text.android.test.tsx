/*
 * Renders both text components with a style that names no font, and checks that the flattened
 * result still contains one, so a caller's style must be merged, not substituted.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, type TextProps } from 'react-native';

import { Label } from '@/app/host/dialogs/Label';

import { Text } from './Text';

test.each([Text, Label])(
  'sets the font explicitly, so that the text is measured in the font that it is rendered in (%p)',
  (Widget) => {
    render(<Widget style={{ fontSize: 20 }}>100</Widget>);
    const { style } = screen.getByText('100').props as TextProps;
    expect(StyleSheet.flatten(style)).toHaveProperty('fontFamily', 'sans-serif');
  },
);
