/*
 * Serves agreement texts and takes file uploads for the sandbox. Agreements are built on request
 * from a table of titles, while uploads go into the shared `data.files` map under a new id, which
 * the client gets back.
 */
import { type Handler, handlersFor, refuse } from './handlers';
import { detectContentType } from './server/files';

const agreementTitles: Record<string, string> = {
  user_register_agreement: '用户注册协议',
  privacy_policy: '隐私政策',
  info_share_list: '信息共享清单',
  contract_agreement: '电子合同服务协议',
  cancellation: 'Tarnvik账号注销须知',
  'oildescription ': '油卡使用说明',
  ficOilCardTranExplain: '油卡交易说明',
  repairDes: '检修卡使用说明',
  repairRecords: '检修卡交易说明',
  logiticsAgreement: '货物运输协议', // sic
};

function createAgreement(code: string) {
  const title = agreementTitles[code];
  // An unknown code gives null, so a list request keeps one entry per requested code, in the same
  // order.
  if (!title) return null;
  const articles = ['总则', '服务内容', '您的权利和义务', '信息的使用与保护', '协议的变更与终止'];
  // The index picks the Chinese numeral, so index 0 becomes 一. The string has five numerals, so a
  // sixth article would need another one.
  const content = articles.map(
    (article, index) =>
      `<h3>第${'一二三四五'[index]}条 ${article}</h3><p>这是${title}的示例文本，仅用于开发和测试。正式文本由平台发布，以平台公示的版本为准。</p>`,
  );
  return { code, title, content: content.join(''), versionNum: '1.2.0', appCode: 'qvapp' };
}

/** Keeps an uploaded file in memory until the sandbox stops. */
const storeUpload: Handler = async ({ body, data }) => {
  // A form field can also hold plain text, which the next check rejects.
  const uploadedFile = body instanceof FormData ? body.get('file') : null;
  if (!uploadedFile || typeof uploadedFile === 'string') return refuse('请选择文件');
  const bytes = Buffer.from(await uploadedFile.arrayBuffer());
  if (!bytes.length) refuse('文件为空');
  const localId = data.nextId();
  data.files.set(localId, { name: uploadedFile.name, type: detectContentType(bytes), bytes });
  return { localId, localFileName: uploadedFile.name };
};

export const fileHandlers = handlersFor('file', {
  getContentInfoListByCode: ({ body }) => (body as string[]).map(createAgreement),
  checkVersionStrongUpdateByCode: ({ params }) => ({
    isStrongUpdate: false,
    agreementVO: createAgreement(params.code ?? ''),
  }),
  'POST filereso-api/oss/file/upload': storeUpload,
});
