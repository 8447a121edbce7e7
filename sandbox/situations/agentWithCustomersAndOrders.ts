/*
 * Runs the `agent` situation first, then looks an account up by its email and adds an agent's work
 * to it.
 */
import { addAgentWork } from '../samples/agentWork';
import type { Situation } from '../server/Family';
import { accountByEmail } from '../services/accountByEmail';
import { situation as agent } from './agent';

export const situation: Situation = {
  name: 'agent with customers and orders',
  start: (world) => {
    agent.start(world);
    addAgentWork(world, accountByEmail(world, 'grace.nakato@example.com'));
  },
};
