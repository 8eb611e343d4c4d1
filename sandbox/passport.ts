/*
 * Handles identity switching, the menu and the quick links of a signed-in user. The session holds
 * the current type and platform, and the menu, the buttons and the links all depend on the client
 * derived from it. Loading the menu therefore switches the identity first and builds the tree
 * afterwards. Selected links are kept as ids and turned back into menu entries when read.
 */
import { businessClientOf, type Identity } from './data';
import { type Call, handlersFor, refuse } from './handlers';
import { buttonCodesOf, createMenuTree, type MenuNode, namedIdentities, serviceMenuOf } from './menus';

const maxLinks = 11;

/**
 * The key joins user and client, so a person who has several identities keeps separate links for
 * each client.
 */
const linksKeyOf = ({ caller, session }: Call) => `${caller.userId} ${businessClientOf(session)}`;

/**
 * Returns the caller's quick links in order. Until the caller has selected some, these are the first sample entries.
 */
function quickLinksOf(call: Call): MenuNode[] {
  const { coreEntries, valueAddedEntries, defaultLinkCount } = serviceMenuOf(businessClientOf(call.session));
  const selectedIds = call.data.quickLinkIds.get(linksKeyOf(call));
  if (!selectedIds) return coreEntries.slice(0, defaultLinkCount);
  // An id that is no longer in the menu yields an empty array and disappears from the result. A
  // saved empty selection stays empty, because only a missing one leads to the defaults.
  return selectedIds.flatMap((id) => [...coreEntries, ...valueAddedEntries].find((node) => node.id === id) ?? []);
}

/** Switches the session to the requested identity, and returns a company where the caller has this identity. */
function switchIdentity(call: Call, requestedIdentity: Identity, enterpriseId: string | undefined) {
  const { data, caller, session } = call;
  const memberships = data.members.filter(({ userId }) => userId === caller.userId);
  // By default, keep the current identity or, if there is none, use the caller's first one.
  const identity = [requestedIdentity, session, memberships[0]].find((candidate) => candidate?.type) ?? {
    type: '',
    platform: '',
  };
  // Changes the shared session object, so code that runs after this call sees the new identity.
  Object.assign(session, { type: identity.type, platform: identity.platform });

  // Drivers have no company until they are certified.
  const awaitsCertification = identity.type === 'qyyh' && caller.certificationState !== 2 && !caller.wasCertified;
  // Type and platform must both match. A driver awaiting certification matches nothing, so the
  // reply has an empty list and no company fields.
  const matchingMemberships = memberships.filter(
    ({ type, platform }) => type === identity.type && platform === identity.platform && !awaitsCertification,
  );
  // An enterprise id that does not belong to this identity falls back to the first matching
  // membership.
  const currentMembership =
    matchingMemberships.find((member) => member.enterpriseId === enterpriseId) ?? matchingMemberships[0];
  const list = matchingMemberships.map(({ type, platform, enterpriseId: id }) => ({
    type,
    platform,
    name: namedIdentities.find((namedIdentity) => namedIdentity.type === type && namedIdentity.platform === platform)
      ?.name,
    enterpriseId: id,
    entName: data.enterprises.find((enterprise) => enterprise.enterpriseId === id)?.entName,
  }));
  return {
    ...data.enterprises.find((enterprise) => enterprise.enterpriseId === currentMembership?.enterpriseId),
    list,
  };
}

export const passportHandlers = handlersFor('passport', {
  listModSysByUserId(call) {
    const { type = '', modCode = '' } = call.params;
    // Must run before the tree is built, because the lines below read the session that it updates.
    const enterpriseInfo = switchIdentity(call, { type, platform: modCode }, call.enterpriseId);
    const { session } = call;
    const modSysTree = session.type
      ? createMenuTree(businessClientOf(session), quickLinksOf(call), enterpriseInfo.enterpriseId)
      : [];
    return { modSysTree, enterpriseInfo, type: session.type, platform: session.platform };
  },
  getButtonByClientCode: ({ session }) => buttonCodesOf(businessClientOf(session)),

  listAppKongSys({ session }) {
    const { coreEntries, valueAddedEntries } = serviceMenuOf(businessClientOf(session));
    return { CORE_SERVICE: coreEntries, VALUE_SERVICE: valueAddedEntries };
  },
  customizeSysMenu(call) {
    const links = call.body as MenuNode[];
    if (links.length > maxLinks) refuse(`首页区块最多添加${maxLinks}个应用`);
    // The highest sort value comes first: entries with 1, 3 and 2 are saved in the order 3, 2, 1.
    // Sorting a copy leaves the request body unchanged.
    const sortedIds = [...links].sort((a, b) => b.sort - a.sort).map(({ id }) => id);
    call.data.quickLinkIds.set(linksKeyOf(call), sortedIds);
  },

  // Login on a computer
  appScanEnterpriseCode: ({ caller, params }) => void ((caller && params.code) || refuse('二维码已失效，请刷新后重试')),
  confirmEnterpriseLogin: ({ caller }) => void caller,
  cancelEnterpriseLogin: ({ caller }) => void caller,
});
