/*
 * Mounts small components that use the back key hooks inside a hand-made navigation context, then
 * checks the options sent to the navigator or which handler a key press reaches.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { Platform } from 'react-native';

import { pressBackKey } from './backKey';
import { useBackKey, useLayerBackKey, useNoSwipeBack } from './wayBack';

test('a screen that says where the back key leads cannot be swiped away, whoever else wishes so', () => {
  // On other systems, `useNoSwipeBack` returns before it sets any option.
  jest.replaceProperty(Platform, 'OS', 'ios');
  const options: object[] = [];
  const navigation = { isFocused: () => true, setOptions: (change: object) => options.push(change) };
  const Form = () => {
    useBackKey(() => {});
    return null;
  };
  const Waiting = () => {
    useNoSwipeBack();
    return null;
  };
  const screen = (isWaiting: boolean, isForm: boolean) => (
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={{ key: 'form', name: 'Form' }}>
        {isForm && <Form />}
        {isWaiting && <Waiting />}
      </NavigationRouteContext>
    </NavigationContext>
  );

  const { rerender } = render(screen(true, true));
  // Both components count under the route key `form`. Removing `Waiting` lowers the count from 2
  // to 1, so the gesture stays off; removing `Form` brings it to 0 and turns it on.
  rerender(screen(false, true));
  expect(options.at(-1)).toEqual({ gestureEnabled: false });
  rerender(screen(false, false));
  expect(options.at(-1)).toEqual({ gestureEnabled: true });
});

test('a sheet has the back key for itself, but not once another page lies above it', () => {
  let isFocused = true;
  const pressed: string[] = [];
  const Page = () => {
    useBackKey(() => pressed.push('page'));
    return null;
  };
  const Sheet = () => {
    useLayerBackKey(true, () => pressed.push('sheet'));
    return null;
  };
  const navigation = { isFocused: () => isFocused, setOptions: () => {} };
  render(
    <>
      <Page />
      <NavigationContext value={navigation as never}>
        <Sheet />
      </NavigationContext>
    </>,
  );
  pressBackKey();
  // The handler asks `isFocused` at each press, so no new render is needed. The sheet now returns
  // false and the key goes on to `Page`, which has no navigation context and therefore does not
  // decline.
  isFocused = false;
  pressBackKey();
  expect(pressed).toEqual(['sheet', 'page']);
});
