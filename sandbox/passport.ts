import { clientOf, type Identity } from './data';
import { type Call, handlersFor, refuse } from './handlers';
import { buttonsOf, identityNames, type MenuNode, menuTree, servicesOf } from './menus';

const mostLinks = 11;

const linksKey = ({ caller, session }: Call) => `${caller.userId} ${clientOf(session)}`;

/** Returns the caller's quick links in order. Until the caller has chosen some, these are the first sample entries. */
function quickLinks(call: Call): MenuNode[] {
  const { core, value, links } = servicesOf(clientOf(call.session));
  const chosen = call.data.quickLinks.get(linksKey(call));
  if (!chosen) return core.slice(0, links);
  return chosen.flatMap((id) => [...core, ...value].find((node) => node.id === id) ?? []);
}

/** Switches the session to the requested identity, and returns a company where the caller has this identity. */
function chooseIdentity(call: Call, wanted: Identity, enterpriseId: string | undefined) {
  const { data, caller, session } = call;
  const mine = data.members.filter(({ userId }) => userId === caller.userId);
  // By default, keep the current identity or, if there is none, use the caller's first one.
  const identity = [wanted, session, mine[0]].find((other) => other?.type) ?? { type: '', platform: '' };
  Object.assign(session, { type: identity.type, platform: identity.platform });

  // Drivers have no company until they are certified.
  const isWaiting = identity.type === 'qyyh' && caller.driverState !== 2 && !caller.wasCertified;
  const here = mine.filter(
    ({ type, platform }) => type === identity.type && platform === identity.platform && !isWaiting,
  );
  const current = here.find((member) => member.enterpriseId === enterpriseId) ?? here[0];
  const list = here.map(({ type, platform, enterpriseId: id }) => ({
    type,
    platform,
    name: identityNames.find((identityName) => identityName.type === type && identityName.platform === platform)?.name,
    enterpriseId: id,
    entName: data.enterprises.find((enterprise) => enterprise.enterpriseId === id)?.entName,
  }));
  return { ...data.enterprises.find((enterprise) => enterprise.enterpriseId === current?.enterpriseId), list };
}

export const passport = handlersFor('passport', {
  listModSysByUserId(call) {
    const { type = '', modCode = '' } = call.params;
    const enterpriseInfo = chooseIdentity(call, { type, platform: modCode }, call.enterpriseId);
    const { session } = call;
    const modSysTree = session.type ? menuTree(clientOf(session), quickLinks(call)) : [];
    return { modSysTree, enterpriseInfo, type: session.type, platform: session.platform };
  },
  getButtonByClientCode: ({ session }) => buttonsOf(clientOf(session)),

  listAppKongSys({ session }) {
    const { core, value } = servicesOf(clientOf(session));
    return { CORE_SERVICE: core, VALUE_SERVICE: value };
  },
  customizeSysMenu(call) {
    const links = call.body as MenuNode[];
    if (links.length > mostLinks) refuse(`首页区块最多添加${mostLinks}个应用`);
    const order = [...links].sort((a, b) => b.sort - a.sort).map(({ id }) => id);
    call.data.quickLinks.set(linksKey(call), order);
  },

  // Login on a computer
  appScanEnterpriseCode: ({ caller, params }) => void ((caller && params.code) || refuse('二维码已失效，请刷新后重试')),
  confirmEnterpriseLogin: ({ caller }) => void caller,
  cancelEnterpriseLogin: ({ caller }) => void caller,
});
