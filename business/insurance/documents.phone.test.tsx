/*
 * Checks that the camera option of the document source sheet starts the camera and leaves the
 * photo library closed, for a maximum of one picture and of several. Both pickers are replaced by
 * spies that report a cancelled choice.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as imagePicker from 'expo-image-picker';

import { HostLayer } from '@/app/host';

import { DocumentSourceSheet } from './DocumentSourceSheet';

afterEach(() => jest.restoreAllMocks());

test.each([1, 5])(
  'if the maximum number of document pictures is %s, 拍照 opens the camera, not the photo library',
  async (maxCount) => {
    jest.spyOn(imagePicker, 'getCameraPermissionsAsync').mockResolvedValue({ granted: true } as never);
    const openCamera = jest.spyOn(imagePicker, 'launchCameraAsync').mockResolvedValue({ canceled: true, assets: null });
    const openPhotoLibrary = jest
      .spyOn(imagePicker, 'launchImageLibraryAsync')
      .mockResolvedValue({ canceled: true, assets: null });
    render(
      <>
        <DocumentSourceSheet visible onClose={() => {}} uploadPath="upload" maxCount={maxCount} onUploaded={() => {}} />
        <HostLayer />
      </>,
    );
    fireEvent.press(screen.getByText('拍摄'));
    // `findByText` waits for this option, which need not be on screen right after the first press.
    fireEvent.press(await screen.findByText('拍照'));
    await waitFor(() => expect(openCamera).toHaveBeenCalled());
    expect(openPhotoLibrary).not.toHaveBeenCalled();
  },
);
