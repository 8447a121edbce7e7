/*
 * Shows the picker for saved replies when they load, come with quick replies, fail to load or are
 * missing. Each sample gives Picker an api in which only the reply calls are replaced, and Picker
 * adds a thread and shows the text that was picked above the picker. No request leaves the page,
 * because the client underneath answers everything with null.
 */
import { makeHumanChatApi, ReplyTemplatePicker, ThemedText } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { Sample } from '../../frame/Sample';

type PickerProps = ComponentProps<typeof ReplyTemplatePicker>;
/**
 * Taken from the picker's props, so these samples stop compiling if the picker comes to expect
 * another api.
 */
type ChatApi = PickerProps['api'];
type Reply = ReturnType<NonNullable<ChatApi['quickReplies']>>[number];

const LONG = 'Thank you for your patience. Your order is being packed and leaves the shop this afternoon.';

/**
 * The label doubles as id and text unless more says otherwise. Replies in one list therefore need
 * different labels, or their ids would clash.
 */
const reply = (label: string, more: Partial<Reply> = {}): Reply => ({
  id: label,
  label,
  text: label,
  missing: [],
  own: false,
  category: null,
  ...more,
});

/**
 * The long entry among short ones shows how the quick replies wrap or cut their text.
 */
const QUICK = ['On my way', LONG, 'Ready for pickup', 'Please wait 10 minutes', 'Which gate?'].map((label) =>
  reply(label),
);
/**
 * Two replies share a category and one has none but is marked as own. The second has a gap in its
 * text, and missing names the same words that stand in the brackets.
 */
const SAVED = [
  reply('Good morning', { category: 'Greetings' }),
  reply('Where is your order?', { category: 'Orders', text: 'Order [order number]', missing: ['order number'] }),
  reply(LONG.repeat(2), { category: 'Orders' }),
  reply('My own thanks', { own: true }),
];

const wait = () => new Promise((resolve) => setTimeout(resolve, 800));
/**
 * The real client is made first and the sample's calls are laid over it, so the picker finds the
 * full set of methods.
 */
const api = (more: Partial<ChatApi>): ChatApi => ({ ...makeHumanChatApi(async () => null, '/gallery'), ...more });

const QUERIES = new QueryClient();

export function Page() {
  return (
    <QueryClientProvider client={QUERIES}>
      <Sample name="Saved replies">
        <Picker
          thread="saved"
          api={api({
            // Waits 800 ms first, so the loading state can be seen before the replies.
            replyTemplates: async () => {
              await wait();
              return { templates: SAVED };
            },
          })}
        />
      </Sample>
      <Sample name="Simple, with quick replies">
        <Picker
          thread="quick"
          simple
          api={api({ quickReplies: () => QUICK, replyTemplates: async () => ({ templates: SAVED }) })}
        />
      </Sample>
      <Sample name="They can't be loaded">
        <Picker
          thread="failed"
          api={api({
            // The same delay as above, but it ends in an error, so loading is seen before failure.
            replyTemplates: async () => {
              await wait();
              throw new Error('The gallery has no replies.');
            },
          })}
        />
      </Sample>
      <Sample name="None">
        <Picker thread="none" api={api({ replyTemplates: async () => ({ templates: [] }) })} />
      </Sample>
    </QueryClientProvider>
  );
}

/**
 * The sample's plain thread name becomes the thread_id of a full thread object, which tells the
 * four pickers apart. onPick is left out of the props because Picker uses it for its own state.
 */
function Picker({ thread, ...picker }: Omit<PickerProps, 'thread' | 'onPick'> & { thread: string }) {
  // Empty means that nothing was picked yet, and the line above the picker is left out.
  const [picked, setPicked] = useState('');
  return (
    <>
      {picked !== '' && <ThemedText tone="muted">{`Picked: ${picked}`}</ThemedText>}
      <ReplyTemplatePicker {...picker} thread={{ ...THREAD, thread_id: thread }} onPick={setPicked} />
    </>
  );
}

/**
 * A bare but complete thread, shared as the base for all samples. It may stand below Picker
 * because it is read only when a picker renders, after the whole module has run. Its empty
 * thread_id is replaced each time.
 */
const THREAD: PickerProps['thread'] = {
  thread_id: '',
  kind: 'CUSTOMER_MERCHANT',
  counterpart: 'Nakato Sarah',
  counterpart_type: 'CUSTOMER',
  counterpart_avatar_url: null,
  order_id: null,
  product_context: null,
  order_context: null,
  parcel_context: null,
  subject: null,
  support_status: null,
  access: 'OPEN',
  access_note: null,
  notice: null,
  blocked_notice: null,
  photos: null,
  messages: [],
  has_older: false,
  older_cursor: null,
  history_after: null,
};
