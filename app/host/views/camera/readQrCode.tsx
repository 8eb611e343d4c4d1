import { scanFromURLAsync } from 'expo-camera';
import { File } from 'expo-file-system';
import { useEffect, useEffectEvent } from 'react';

import { showDialog } from '../../dialogs/dialogs';
import { LoadingOverlay } from '../../dialogs/LoadingOverlay';

import QrCodeReaderPage from './QrCodeReaderPage';

const timeoutMs = 20_000;

type CloseHandler = (text?: string) => void;

function QrCodeReaderOverlay({ path, onClose }: { path: string; onClose: CloseHandler }) {
  const handleTimeout = useEffectEvent(() => onClose());
  useEffect(() => {
    const timer = setTimeout(() => handleTimeout(), timeoutMs);
    return () => clearTimeout(timer);
  }, []);
  return (
    <>
      <LoadingOverlay />
      <QrCodeReaderPage
        readPicture={() => new File(path).base64()}
        onRead={async (text) => onClose(text)}
        dom={{ style: { position: 'absolute', width: 1, height: 1 } }}
      />
    </>
  );
}

/** Returns the text of the QR code in a picture, or `undefined` if there is none. */
export async function readQrCode(path: string): Promise<string | undefined> {
  try {
    return (await scanFromURLAsync(path, ['qr']))[0]?.data;
  } catch {
    // On Android, expo-camera needs Google's services to read codes in pictures, and many phones in China don't have
    // them. On these phones, `QrCodeReaderOverlay` reads the code in a hidden web page.
    return showDialog<string>((onClose) => <QrCodeReaderOverlay path={path} onClose={onClose} />);
  }
}
