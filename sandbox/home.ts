import { answers } from './answers';

export const home = answers('home', {
  checkVersion: () => ({ versionNum: '1', versionName: '1.0.0', appFileId: '', deployNote: '', mustUpdate: 0 }),
});
