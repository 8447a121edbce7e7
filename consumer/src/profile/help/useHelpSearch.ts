import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { searchHelpCenter } from '../../api/calls/support';
import type { HelpQuestion } from '../../records/account/help';
import { matchingQuestions, questionsOf, SHORTEST_SEARCH } from './helpAnswers';

const PAUSE_MS = 300;

/**
 * What is typed and, after a pause, the questions that answer it. Without the server, those that hold one of the words.
 */
export function useHelpSearch(questions: readonly HelpQuestion[]) {
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setSearch(typed.trim()), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);
  const { data, isError } = useQuery({
    queryKey: ['help-faq-search', search],
    queryFn: () => searchHelpCenter(search),
    enabled: search.length >= SHORTEST_SEARCH,
    retry: false,
  });
  const results = data
    ? questionsOf(questions, data.results)
    : isError
      ? matchingQuestions(questions, search)
      : undefined;
  return {
    typed,
    setTyped,
    search,
    /** Left out as long as nothing is searched for, or no answer has come. */
    results: search.length >= SHORTEST_SEARCH ? results : undefined,
    submit: () => setSearch(typed.trim()),
    clear: () => {
      setTyped('');
      setSearch('');
    },
  };
}
