import { useNavigation, useRoute } from '@react-navigation/native';
import { useMyCapabilities } from '../session/capabilities';
import { useAssistedWholesaleUI } from '../session/MerchantAuthContext';
import { useMerchantNavigation } from './MerchantNavigation';
import type { WholesaleNavigation } from './WholesaleScreen';

interface BackTarget {
  label: string;
  onPress: () => void;
}

/** The way back of a screen. For an agent it leads to the buying home, and from there to the agent's own work. */
export function useBackTo(fallbackRoute: string, fallbackLabel = fallbackRoute): BackTarget {
  const { name } = useRoute();
  const navigation = useNavigation<WholesaleNavigation>();
  const assisted = useAssistedWholesaleUI();
  const capabilities = useMyCapabilities();
  const merchant = useMerchantNavigation();

  if (assisted) {
    return name === 'Wholesale'
      ? { label: 'Back to Agent', onPress: () => assisted.exitDiscovery?.() }
      : { label: 'Buy stock', onPress: () => navigation.popTo('Wholesale', undefined, { merge: true }) };
  }
  const parent = merchant.parentOf(name, capabilities) ?? { route: fallbackRoute, label: fallbackLabel };
  return { label: parent.label, onPress: () => merchant.open(parent.route) };
}
