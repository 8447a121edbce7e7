/*
 * Holds the controls of the search and shows the results below them. The controls read from
 * `choice` and answer with an action, so the reducer in the parent decides what a press changes.
 * Typing and searching are separate actions.
 */
import { Button, SearchField, Stack } from '@marevo/ui';
import { useReducer } from 'react';
import { ScopeButtons } from '../../buying/offers/ScopeButtons';
import { Choices } from '../../shared/Choices';
import { FarmGoodsFound } from './FarmGoodsFound';
import type { FarmPart } from './farmChoice';

/**
 * With "as const" the values keep their literal types, so a chosen one fits the `mode` of the
 * action.
 */
const MODES = [
  { value: 'goods', label: 'Find goods' },
  { value: 'suppliers', label: 'Find suppliers' },
] as const;

/** What the farm looks for, and what there is. */
export function FarmSearch({ choice, dispatch }: FarmPart) {
  const { mode, scope, typed, category, supplier } = choice;
  // Counts searches instead of comparing words, so that SearchField also notices a search for the
  // same word again.
  const [searches, countSearch] = useReducer((count: number) => count + 1, 0);
  // Shared by the keyboard and the button, so both count the search and dispatch it.
  const find = () => {
    countSearch();
    dispatch({ type: 'searched' });
  };
  // A chosen supplier hides the way back from a category. Its button returns to the list of
  // suppliers, while the one for a category sends `categoryChosen` without a category to leave it.
  return (
    <>
      <Choices options={MODES} value={mode} onChoose={(next) => dispatch({ type: 'modeChosen', mode: next })} />
      <Stack gap={2}>
        <SearchField
          label={mode === 'goods' ? 'Find a product' : 'Find a supplier'}
          value={typed}
          onChangeText={(text) => dispatch({ type: 'typed', text })}
          onSubmit={find}
          search={searches}
        />
        <Button block variant="secondary" onPress={find}>
          Find
        </Button>
      </Stack>
      <ScopeButtons scope={scope} onChoose={(next) => dispatch({ type: 'scopeChosen', scope: next })} />
      {supplier ? (
        <Button block variant="secondary" onPress={() => dispatch({ type: 'modeChosen', mode: 'suppliers' })}>
          {`${supplier.name} · Other suppliers`}
        </Button>
      ) : (
        category && (
          <Button variant="secondary" onPress={() => dispatch({ type: 'categoryChosen' })}>
            {`All farm goods · ${category.name}`}
          </Button>
        )
      )}
      <FarmGoodsFound choice={choice} dispatch={dispatch} />
    </>
  );
}
