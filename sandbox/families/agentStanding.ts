import { agentApplicationsIn } from '../records/agentApplication';
import { businessesIn, masterAgentsIn } from '../records/business';
import { commerceAgentsIn } from '../records/commerceAgent';
import { CITIES, WARDS } from '../records/places';
import type { Family } from '../server/Family';
import { text } from '../server/fields';

const cityOf = (cityId: string) => {
  const name = CITIES.find(({ id }) => id === cityId)?.name ?? cityId;
  return { city_id: cityId, name };
};

/** What an account may work as, and the places to apply for. */
export const family: Family = {
  base: '/agents',
  signedIn: {
    'GET /me': ({ world }, { account }) => {
      const agent = commerceAgentsIn(world).find(({ accountId }) => accountId === account.id);
      const master = masterAgentsIn(world).filter(({ accountId }) => accountId === account.id);
      return {
        applications: agentApplicationsIn(world)
          .filter(({ accountId }) => accountId === account.id)
          .map(({ accountId, ...application }) => application),
        commerce: agent ? { id: agent.id } : null,
        commerceStatus: agent?.status,
        master: master.map(({ id, businessId }) => {
          const legalName = businessesIn(world).find((one) => one.id === businessId)?.legalName;
          return { id, business: { id: businessId, legal_name: legalName } };
        }),
      };
    },
    'GET /cities': () => CITIES.map(({ id }) => cityOf(id)),
    'GET /wards': ({ query }) => {
      const wanted = text(query.q).toLowerCase();
      return WARDS.filter(({ name, cityId }) => cityId === query.cityId && name.toLowerCase().includes(wanted)).map(
        ({ id, name, cityId }) => ({ ward_id: id, name, city: cityOf(cityId) }),
      );
    },
  },
};
