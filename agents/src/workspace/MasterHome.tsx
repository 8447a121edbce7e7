/*
 * Builds a Master Agent's home from the shared HomeTitle and HomeAction: the business name above
 * two rows, whose presses go to the caller. RouteContent takes its MasterHome from Homes.tsx, not
 * from here.
 */
import { HomeAction } from './HomeAction';
import { HomeTitle } from './HomeTitle';

interface MasterHomeProps {
  businessName: string;
  onAgents: () => void;
  onCoverage: () => void;
}

export function MasterHome({ businessName, onAgents, onCoverage }: MasterHomeProps) {
  return (
    <>
      <HomeTitle title={businessName} />
      <HomeAction
        title="My agents"
        description="Invite new Agents and chat with your team."
        icon="users"
        onPress={onAgents}
      />
      <HomeAction
        title="My areas"
        description="See agent and collection point coverage."
        icon="map"
        onPress={onCoverage}
      />
    </>
  );
}
