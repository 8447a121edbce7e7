import { perSignIn } from '@marevo/ui/writes';
import { useEffect, useReducer } from 'react';
import type { AgentApplication } from '../standing/AgentMe';
import { changeMasterForm, type MasterForm, openMasterForm } from './masterForm';

const keptForm = perSignIn((): { form?: MasterForm } => ({}));

/** The master application as it is typed. A form that was left half-filled is still there when it opens again. */
export function useMasterForm(application?: AgentApplication) {
  const kept = keptForm('master application');
  const [form, change] = useReducer(changeMasterForm, kept.form ?? openMasterForm(application));

  useEffect(() => {
    kept.form = form;
  }, [kept, form]);
  useEffect(() => change({ type: 'read', application }), [application]);
  return [form, change] as const;
}
