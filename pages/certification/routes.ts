import { lazyScreen, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CertiProgressGlobal: NoParams;
    /** "update" renews a certification. */
    IdCardCertif: { type?: 'update' };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  CertiProgressGlobal: lazyScreen(load, 'CertiProgressGlobal', '认证'),
  IdCardCertif: lazyScreen(load, 'IdCardCertif', '实名认证'),
};
