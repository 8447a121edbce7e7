/*
 * Checks where the assistant is offered for a route, with chats split or not and the keyboard up
 * or down. ChatHistory shows the choice: split chats move the assistant into the header, and
 * otherwise it floats. Unknown and missing routes get neither.
 */
import { floatingControlsFor, isAssistantScreen } from './floatingControls';

it.each([
  ['Home', false, false, { assistantInHeader: false, assistant: true }],
  ['Home', false, true, { assistantInHeader: false, assistant: false }],
  ['Cart', false, false, { assistantInHeader: false, assistant: false }],
  ['FarmAssistant', false, false, { assistantInHeader: false, assistant: false }],
  ['ChatHistory', false, false, { assistantInHeader: false, assistant: true }],
  ['ChatHistory', true, false, { assistantInHeader: true, assistant: false }],
  ['toString', false, false, { assistantInHeader: false, assistant: false }],
  [undefined, false, false, { assistantInHeader: false, assistant: false }],
])('places the assistant on %s (chats split: %s, keyboard: %s)', (route, split, keyboard, controls) => {
  expect(floatingControlsFor(route, split, keyboard)).toEqual(controls);
});

it('tells the assistant’s own screens', () => {
  // `map` also passes an index, which has no effect as the function takes only the route.
  expect(['AiCommerce', 'DeepLink', 'Home', undefined].map(isAssistantScreen)).toEqual([true, false, false, false]);
});
