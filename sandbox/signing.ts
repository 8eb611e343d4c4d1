/*
 * Holds contracts that wait for a signature and runs their follow-up action once they are signed.
 * Other code registers a contract with a callback; the page served here then posts the contract
 * number back, and the handler looks up the callback and runs it.
 */
import { type Data, perSandbox } from './data';
import { type Handlers, RawReply, refuse } from './handlers';

/**
 * Maps the contract number to its callback. An entry exists only while the contract is unsigned.
 */
const signingCallbacksOf = perSandbox(() => new Map<string, () => void>());

/** Registers a contract that has to be signed, and returns its number. `onSigned` runs when it is signed. */
export function registerContractToSign(data: Data, onSigned: () => void, contractNo = `HT${data.nextId()}`) {
  // Registering the same number again replaces the earlier callback.
  signingCallbacksOf(data).set(contractNo, onSigned);
  return contractNo;
}

/**
 * The page can sign only after the app has called `initBaseData` with the contract and the request
 * settings. `request.url` must end with a slash, as the path is appended directly. The page
 * reports back to the app with `completeSign` or `goBack`.
 */
const signingPageHtml = `<!doctype html><html lang="zh"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>合同签署</title>
<style>
body{font:16px/1.7 system-ui;color:#111;margin:0;padding:24px}h1{font-size:20px;text-align:center}
button{width:100%;height:46px;margin-top:16px;border:0;border-radius:23px;font-size:16px;background:#2A64F4;color:#fff}
button.pale{background:#f5f5f5;color:#444}#error{color:#FF4026}
</style>
<h1>合同签署</h1><p>合同编号：<b id="no">-</b></p>
<p>请核对合同编号，确认无误后签署。本页是平台签署页面的替身，仅用于开发和测试。</p>
<p id="error"></p><button id="sign">确认签署</button><button id="back" class="pale">暂不签署</button>
<script>
const post = (type) => window.ReactNativeWebView.postMessage(JSON.stringify({ type }));
let basics;
window.initBaseData = ({ payload }) => {
  basics = payload;
  document.getElementById('no').textContent = payload.contractSignInfo.contractNo;
};
document.getElementById('back').onclick = () => post('goBack');
document.getElementById('sign').onclick = async () => {
  const { request, contractSignInfo } = basics;
  const headers = { 'content-type': 'application/json', 'X-Auth-Token': request.tokenId };
  const reply = await fetch(request.url + 'sandbox/sign', {
    method: 'POST', headers, body: JSON.stringify(contractSignInfo),
  }).then((response) => response.json());
  if (reply.success) post('completeSign');
  else document.getElementById('error').textContent = reply.msg;
};
</script></html>`;

/** The platform's page for signing contracts. */
export const signingHandlers: Handlers = {
  'GET sandbox/contract': () => new RawReply(signingPageHtml, 'text/html'),
  'POST sandbox/sign'({ data, caller, params: { contractNo = '' } }) {
    // Without a caller this is falsy, so the request is refused just like one for an unknown
    // contract.
    const onSigned = caller && signingCallbacksOf(data).get(contractNo);
    if (!onSigned) return refuse('合同不存在或已签署');
    // Removed before the callback runs, so a second signature is refused and the callback may
    // register the same number again without losing it.
    signingCallbacksOf(data).delete(contractNo);
    onSigned();
  },
};
