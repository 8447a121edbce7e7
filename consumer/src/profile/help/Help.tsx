/*
 * Shows the help center: a search, the categories with their questions and answers, and the
 * customer's support cases. The route's parameters say which category and question are open, and
 * changing them is how a tap moves the page. One query brings all questions, categories and
 * popular ids, and the lists are picked from it here. Search results come before an open category,
 * and that before the front page, so opening a question also has to end the search.
 */
import { Button, EmptyState, InlineAlert, Screen, SearchField, Stack, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { getHelpCenter } from '../../api/calls/support';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { SupportContact } from '../../orders/support/SupportContact';
import type { HelpQuestion } from '../../records/account/help';
import { HelpCategories } from './HelpCategories';
import { HelpQuestions } from './HelpQuestions';
import { questionGroups, questionsOf } from './helpAnswers';
import { SupportCases } from './SupportCases';
import { useHelpSearch } from './useHelpSearch';

/**
 * In milliseconds. Within this time a return to the page uses the cached answers without a new
 * read.
 */
const ONE_HOUR = 3_600_000;

/** Answers to what people ask often, and the ways to a person. What is open stands in the route's parameters. */
export function Help({ navigation, route }: ConsumerScreenProps<'Help'>) {
  // The route can be opened without parameters, which gives the front page.
  const { categoryId, questionSlug } = route.params ?? {};
  const help = useQuery({ queryKey: ['help-faq'], queryFn: getHelpCenter, staleTime: ONE_HOUR });
  // Empty until the answers arrive, so the search and the lookups below need no check of their
  // own.
  const questions = help.data?.questions ?? [];
  const { typed, setTyped, search, results, submit, clear } = useHelpSearch(questions);
  // Question ids have the form category/slug, so the two parameters together name one: orders and
  // pin give "orders/pin". With only a category, no answer is open.
  const expanded = categoryId && questionSlug ? `${categoryId}/${questionSlug}` : undefined;
  // An id that no category has gives undefined, and the page falls back to the front page.
  const category = help.data?.categories.find(({ id }) => id === categoryId);

  // setParams merges into the present parameters, so both are emptied first. Otherwise going from
  // orders/pin to another category would keep the slug "pin", and "All categories" would change
  // nothing.
  const open = (next: { categoryId?: string; questionSlug?: string }) =>
    navigation.setParams({ categoryId: undefined, questionSlug: undefined, ...next });
  // A second tap closes the answer but stays in its category. A tap on another question opens it
  // in that question's own category, also from the popular questions, the related ones or the
  // search results.
  const toggle = ({ id, category_id, slug }: HelpQuestion) => {
    if (id === expanded) return open({ categoryId: category_id });
    // As long as there are results they hide the category, and the opened answer would not be seen
    // in its place.
    clear();
    open({ categoryId: category_id, questionSlug: slug });
  };
  // The same for each list of questions on this page; only the title and the questions differ.
  const list = {
    expanded,
    relatedTo: ({ related }: HelpQuestion) => questionsOf(questions, related),
    onToggle: toggle,
    onOpen: (next: 'Orders' | 'ChatHistory') => navigation.navigate(next),
  };

  // The search field, the contact and the support cases don't depend on the help query, so they
  // stay usable when it fails. The failure shows only when there are no earlier answers to fall
  // back on.
  return (
    <Screen
      title="Help Center"
      subtitle="Answers, and your support cases"
      back={{ label: 'More', onPress: () => navigation.navigate('More') }}
      width="reading"
    >
      <SearchField
        label="Search help"
        placeholder="For example: where is my order"
        value={typed}
        onChangeText={setTyped}
        onSubmit={submit}
      />
      <Button variant="secondary" icon="assistant" onPress={() => navigation.navigate('Assistant')}>
        Ask Marevo AI
      </Button>
      {help.isLoading && <ThemedText>Loading…</ThemedText>}
      {help.isError && !help.data && (
        <InlineAlert
          tone="alert"
          action={{ label: 'Try again', loading: help.isFetching, onPress: () => void help.refetch() }}
        >
          Could not load the help answers.
        </InlineAlert>
      )}
      {results ? (
        <Stack gap={3}>
          <ThemedText variant="heading" accessibilityRole="header">{`Results for "${search}"`}</ThemedText>
          {results.length > 0 ? (
            <HelpQuestions {...list} questions={results} />
          ) : (
            <EmptyState compact title="No question matches. Try other words, or ask Marevo AI." />
          )}
        </Stack>
      ) : category ? (
        <Stack gap={3}>
          <Button size="sm" variant="secondary" onPress={() => open({})}>
            All categories
          </Button>
          <ThemedText variant="heading" accessibilityRole="header">
            {category.title}
          </ThemedText>
          {questionGroups(questions, category).map(({ name, questions: inGroup }) => (
            <HelpQuestions key={name ?? ''} {...list} title={name} questions={inGroup} />
          ))}
        </Stack>
      ) : (
        help.data && (
          <>
            <HelpQuestions {...list} title="Popular questions" questions={questionsOf(questions, help.data.popular)} />
            <HelpCategories categories={help.data.categories} onOpen={(id) => open({ categoryId: id })} />
          </>
        )
      )}
      <Stack gap={3}>
        <ThemedText variant="heading" accessibilityRole="header">
          Still need help?
        </ThemedText>
        <SupportContact />
      </Stack>
      <SupportCases onOpen={(caseId) => navigation.navigate('SupportCase', { caseId })} />
    </Screen>
  );
}
