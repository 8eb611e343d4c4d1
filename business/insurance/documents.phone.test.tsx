import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import * as system from 'expo-image-picker';

import { HostLayer } from '@/app/host';

import { DocumentSourceSheet } from './DocumentSourceSheet';

afterEach(() => jest.restoreAllMocks());

test.each([1, 5])(
  'if the maximum number of document pictures is %s, 拍照 opens the camera, not the photo library',
  async (most) => {
    jest.spyOn(system, 'getCameraPermissionsAsync').mockResolvedValue({ granted: true } as never);
    const camera = jest.spyOn(system, 'launchCameraAsync').mockResolvedValue({ canceled: true, assets: null });
    const album = jest.spyOn(system, 'launchImageLibraryAsync').mockResolvedValue({ canceled: true, assets: null });
    render(
      <>
        <DocumentSourceSheet visible onClose={() => {}} directory="upload" maxCount={most} onUploaded={() => {}} />
        <HostLayer />
      </>,
    );
    fireEvent.press(screen.getByText('拍摄'));
    fireEvent.press(await screen.findByText('拍照'));
    await waitFor(() => expect(camera).toHaveBeenCalled());
    expect(album).not.toHaveBeenCalled();
  },
);
