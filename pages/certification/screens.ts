export { CertiProgressGlobal } from './CertiProgressGlobal';
export { IdCardCertif } from './IdCardCertif';
