/*
 * Reads and changes the assistant's missions, along with their candidate offers, plan and budget
 * check. The list is typed with ids only, so a screen takes a `mission_id` from it and asks
 * `getMission` for the rest. The changes return no updated mission by type, so read again after
 * them.
 */
import { orEmpty, path, query } from '@marevo/ui/client';
import type { Mission, MissionBudgetCheck, MissionPlan, MissionStatus } from '../../records/assistant/mission';
import { get, patch, post, remove } from '../call';

export const listMissions = () => orEmpty<{ mission_id: string }>(get('/consumer/assistant/missions'));

export const getMission = async (missionId: string) => get<Mission>(path`/consumer/assistant/missions/${missionId}`);

/**
 * A change carries a status or notes, and notes may be null.
 */
type MissionChange = { status: MissionStatus } | { notes: string | null };

export const updateMission = async (missionId: string, change: MissionChange) =>
  patch(path`/consumer/assistant/missions/${missionId}`, change);

/**
 * Waits for the removal but drops the server's answer, so a failure still rejects.
 */
export async function deleteMission(missionId: string): Promise<void> {
  await remove(path`/consumer/assistant/missions/${missionId}`);
}

interface CandidateState {
  merchantProductId: string;
  /** "HIDDEN": the offer no longer shows. */
  state: string;
}

/**
 * The state is passed on as given, and the id is renamed to `merchant_product_id`.
 */
export const setMissionCandidate = async (missionId: string, { merchantProductId, state }: CandidateState) =>
  post(path`/consumer/assistant/missions/${missionId}/candidates`, { merchant_product_id: merchantProductId, state });

/**
 * Deletes the candidate's own address, unlike `setMissionCandidate`, which posts a state such as
 * "HIDDEN" for it.
 */
export async function removeMissionCandidate(missionId: string, merchantProductId: string): Promise<void> {
  await remove(path`/consumer/assistant/missions/${missionId}/candidates/${merchantProductId}`);
}

export const getMissionPlan = async (missionId: string) =>
  get<MissionPlan>(path`/consumer/assistant/missions/${missionId}/plan`);

/** What the plan costs at today's prices. */
export const getMissionBudgetCheck = async (missionId: string, budget?: number) =>
  get<MissionBudgetCheck>(path`/consumer/assistant/missions/${missionId}/budget-check` + query({ budget }));
