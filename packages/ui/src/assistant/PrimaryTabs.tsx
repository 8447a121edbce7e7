import { Tabs } from '../controls/tabs/Tabs';
import { PRIMARY_TABS, type PrimaryTabKey } from './primaryTabFor';

interface PrimaryTabsProps {
  active: PrimaryTabKey;
  onChange: (key: PrimaryTabKey) => void;
}

export function PrimaryTabs({ active, onChange }: PrimaryTabsProps) {
  return <Tabs tabs={PRIMARY_TABS} active={active} onChange={(key) => onChange(key as PrimaryTabKey)} />;
}
