/*
 * Answers requests for a configuration value by its code and refuses codes that it doesn't know.
 */
import { handlersFor, refuse } from './handlers';
import { socketPath } from './server/socket';

export const basicdataHandlers = handlersFor('basicdata', {
  getKeysByCode({ sandboxUrl, params: { code = '' } }) {
    const values: Record<string, string> = {
      webscoket_url: sandboxUrl.replace('http', 'ws') + socketPath, // sic
      cool_down_time: '360',
    };
    return { code, keys: values[code] ?? refuse(`没有配置${code}`) };
  },
});
