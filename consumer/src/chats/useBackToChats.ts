import { useNavigation } from '@react-navigation/native';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import { backOr } from '../navigation/params/shellBack';

/** Leads back from a conversation, or to the list of chats when nothing lies behind it. */
export function useBackToChats(): () => void {
  const navigation = useNavigation<ConsumerNavigation>();
  return () => backOr(navigation, () => navigation.replace('ChatHistory'));
}
