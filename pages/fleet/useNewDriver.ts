import { useRef, useState } from 'react';

import { api } from '@/app/api';
import { messageBox } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { useCertificatePhotos } from '@/common/certificates';

import { directory, wayOf } from './driverPhotos';
import { type Identity, type NewDriverPhoto, noCard, readNumber, readSide, unknownIdentity } from './newDriver';

export const tell = (text: string, okFn?: () => unknown) =>
  messageBox({ title: '提示', text, okText: '确定', okFn, isClickBg: false });

const noCards = { identityCardFrontId: '', identityCardBackId: '' };
const { validStartDate: _, validEndDate: __, ...unknownPortrait } = unknownIdentity;

/** The papers of a driver to be added, and what the platform has read on his identity card. */
export function useNewDriver() {
  const [identity, setIdentity] = useState<Identity>(unknownIdentity);
  const learn = (known: Partial<Identity>) => setIdentity((all) => ({ ...all, ...known }));
  const lookedUp = useRef<string>(undefined);

  async function recognise(key: NewDriverPhoto, fileId: string): Promise<ServerReply> {
    const fine = { success: true, code: 200, msg: '', data: null } as const;
    if (key === 'identityCardBackId') learn((await readSide(fileId, 2)) ?? {});
    if (key !== 'identityCardFrontId') return fine;
    // What was read on the former card is not true of this one.
    learn(unknownPortrait);
    const number = await readNumber(fileId);
    if (!number.success && number.code !== noCard) {
      // Nobody has looked at the photo, so it may be good.
      tell(number.msg);
      return fine;
    }
    if (!number.success) return number;
    const portrait = await readSide(fileId, 1);
    if (!portrait) return { success: false, code: noCard, msg: '' };
    learn(portrait);
    return fine;
  }
  const { photos, replace, selectImg, picker } = useCertificatePhotos<NewDriverPhoto>({
    directory,
    wayOf,
    recognise,
    refusalOf: ({ msg }) => msg,
  });

  /** Takes over the identity card of whoever has proved his name with this number already. */
  async function lookUp(mobile: string) {
    // Coming past the field again is no reason to lose the photos taken since.
    if (lookedUp.current === mobile) return;
    lookedUp.current = mobile;
    if (photos.identityCardFrontId || photos.identityCardBackId) {
      replace(noCards);
      learn({ citizenIdNumber: '', name: '' });
    }
    const reply = await api.user.realUserInfoByMobile<Partial<typeof noCards> | null>({ mobile });
    if (lookedUp.current !== mobile) return;
    if (!reply.success) return tell(reply.msg);
    const { identityCardFrontId = '', identityCardBackId = '' } = reply.data ?? {};
    if (!identityCardFrontId) return;
    const number = await readNumber(identityCardFrontId);
    if (lookedUp.current !== mobile) return;
    if (!number.success) return number.code === noCard ? undefined : tell(number.msg);
    learn(number.data);
    replace({ identityCardFrontId, identityCardBackId });
  }
  return { photos, identity, selectImg, picker, lookUp };
}
