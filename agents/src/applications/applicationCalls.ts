/*
 * The calls and queries behind both kinds of application. Writes go to a path named after the
 * workspace, and those for the master application carry a version, by which a server can refuse a
 * change that was built on an older state. Cities and wards are only read, as cached queries.
 */
import { orEmpty, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import { queryOptions } from '@tanstack/react-query';
import { request } from '../session/request';
import type { AgentApplication } from '../standing/AgentMe';

export interface CityOption {
  city_id: string;
  name: string;
}

export interface WardOption {
  ward_id: string;
  name: string;
  city: CityOption;
}

/**
 * Names the city too, as in 'Bukoto · Kampala'.
 */
export const wardLabel = ({ name, city }: WardOption) => `${name} · ${city.name}`;

const PATH = '/agents/applications';

export interface CommerceAnswers {
  response: string;
  invitationCode: string;
}

export const submitCommerceRequest = (body: CommerceAnswers) =>
  request(`${PATH}/COMMERCE/submit`, { method: 'POST', body });

/** The version is the one that the details were changed from; null for a first draft. */
export const saveMasterDraft = (body: { details: object; version: number | null }) =>
  withRecord(request<AgentApplication>(`${PATH}/MASTER`, { method: 'PUT', body }));

/**
 * Sends no details, only the version of those already saved, so a save has to come first.
 */
export const submitMasterApplication = (version: number) =>
  request(`${PATH}/MASTER/submit`, { method: 'POST', body: { version } });

export const citiesQuery = queryOptions({
  queryKey: ['agent-admission-cities'],
  queryFn: () => orEmpty<CityOption>(request('/agents/cities')),
});

/**
 * City and text are both part of the key, so each pair is cached by itself. The text counts as
 * typed: 'bu' and 'bu ' are two entries.
 */
export const wardsQuery = (cityId: string, text: string) =>
  queryOptions({
    queryKey: ['wards', cityId, text],
    queryFn: () => orEmpty<WardOption>(request(`/agents/wards${query({}, { cityId, q: text })}`)),
  });
