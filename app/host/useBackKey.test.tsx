/*
 * Mounts tiny components that only call the hooks, to check how they share the back button and the
 * swipe-back gesture. Hand-made navigation objects replace the navigator: one records its options,
 * the other reports a focus that the test switches off.
 */
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { Platform } from 'react-native';

import { pressBackKey } from './backKey';
import { useBackKey, useLayerBackKey, useNoSwipeBack } from './useBackKey';

test('if two components disable the swipe-back gesture, it stays disabled until both are gone', () => {
  // On other systems, the hook returns early and `options` would stay empty.
  jest.replaceProperty(Platform, 'OS', 'ios');
  const options: object[] = [];
  const navigation = { isFocused: () => true, setOptions: (newOptions: object) => options.push(newOptions) };
  const Form = () => {
    useBackKey(() => {});
    return null;
  };
  const WaitingIndicator = () => {
    useNoSwipeBack();
    return null;
  };
  const renderPage = (isWaiting: boolean, hasForm: boolean) => (
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={{ key: 'form', name: 'Form' }}>
        {hasForm && <Form />}
        {isWaiting && <WaitingIndicator />}
      </NavigationRouteContext>
    </NavigationContext>
  );

  // Both components block the same route key, so the count rises to 2, falls to 1 without the
  // indicator and to 0 without the form. Only 0 enables the gesture again.
  const { rerender } = render(renderPage(true, true));
  rerender(renderPage(false, true));
  expect(options.at(-1)).toEqual({ gestureEnabled: false });
  rerender(renderPage(false, false));
  expect(options.at(-1)).toEqual({ gestureEnabled: true });
});

test('while a sheet is open, only the sheet handles the back button, until another page covers it', () => {
  let isFocused = true;
  const calledHandlers: string[] = [];
  const Page = () => {
    useBackKey(() => calledHandlers.push('page'));
    return null;
  };
  const Sheet = () => {
    useLayerBackKey(true, () => calledHandlers.push('sheet'));
    return null;
  };
  // `Page` is outside this context and has no focus to check, so it handles the press that the
  // unfocused sheet declines.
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
  isFocused = false;
  pressBackKey();
  expect(calledHandlers).toEqual(['sheet', 'page']);
});
