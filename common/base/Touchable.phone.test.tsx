/*
 * Checks how a screen reader sees nested touchables and which of them get the button role. The
 * first test renders a card with a nested button and then rerenders it without one, so the card's
 * count of inner areas must rise and also return to zero.
 */
import { render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';

import { Check } from '../forms/Check';

import { Text } from './Text';
import { Touchable } from './Touchable';

const press = () => {};

test('a screen reader finds the buttons of a card, and reads a card without buttons as one button', () => {
  // `Check` stays in both versions and must not count as a button, or the second card would not be
  // accessible. The group has no tap handler, so it counts because of the button inside it.
  const renderCard = (hasButton: boolean) => (
    <Touchable testID="card" onPress={press}>
      <Text>云AD5821</Text>
      <Check checked />
      {hasButton && (
        <Touchable testID="group">
          <Touchable testID="button" onPress={press} />
        </Touchable>
      )}
    </Touchable>
  );
  const { rerender } = render(renderCard(true));
  expect(screen.getByTestId('button').props).toMatchObject({ accessible: true, accessibilityRole: 'button' });
  // VoiceOver can't reach anything inside an accessible element, but TalkBack can.
  for (const id of ['card', 'group']) expect(screen.getByTestId(id).props.accessible).toBe(Platform.OS !== 'ios');

  rerender(renderCard(false));
  expect(screen.getByTestId('card').props).toMatchObject({ accessible: true, accessibilityRole: 'button' });
});

// A given role wins over the default one.
test.each([
  ['with a role', { accessibilityRole: 'tab', onPress: press }, 'tab'],
  ['that is disabled', { disabled: true, onPress: press }, undefined],
  ['without a tap handler', {}, undefined],
] as const)('a touchable %s is not called a button', (_, props, role) => {
  render(<Touchable testID="area" {...props} />);
  expect(screen.getByTestId('area').props.accessibilityRole).toBe(role);
});
