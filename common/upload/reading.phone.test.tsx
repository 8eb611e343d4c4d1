import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as ImagePicker from 'expo-image-picker';
import { FullWindowOverlay } from 'react-native-screens';

import { Overlays } from '@/app/root/Overlays';

import { Upload } from './Upload';

test('the progress message for reading photos does not cover the open photo library', async () => {
  let closeLibrary = (_: ImagePicker.ImagePickerResult) => {};
  jest
    .spyOn(ImagePicker, 'launchImageLibraryAsync')
    .mockReturnValue(new Promise((resolve) => (closeLibrary = resolve)));
  render(
    <>
      <Upload title="添加" selectType="image" />
      <Overlays />
    </>,
  );
  fireEvent.press(screen.getByText('添加'));
  // The message is shown early, so that the user sees it as soon as the library closes.
  await screen.findByText('读取中...');
  // An iPhone opens the photo library in the app's own window, and this overlay would cover it.
  expect(screen.UNSAFE_queryAllByType(FullWindowOverlay)).toHaveLength(0);
  await act(async () => closeLibrary({ canceled: true, assets: null }));
  await waitFor(() => expect(screen.queryByText('读取中...')).toBeNull());
});
