/*
 * Draws the inputs for each kind of asset change and decides which kinds a member is offered.
 * Small helpers turn the name of a form value into the props of an input, and the forms spread
 * these props. Typed text leaves through `onChange` as a partial form and comes back through
 * `form`, so nothing is stored here. The names used in a form have to match those that
 * `ASSET_CHANGES` reads for the same action, or the typed value is not sent.
 */
import { AmountInput, CountInput, Select, TextInput, ThemedText } from '@marevo/ui';
import type { BusinessAsset, BusinessAssetBook } from '../../../records/business/assets';
import type { AssetForm } from '../AssetForm';
import {
  ASSET_ACTIVITY_LABELS,
  ASSET_CATEGORY_LABELS,
  ASSET_CONDITION_LABELS,
  ASSET_STATUS_LABELS,
  choicesOf,
} from '../assetWords';
import { PlaceAndUser } from '../PlaceAndUser';
import { type AssetAction, typedLife } from './assetChanges';

export interface ChangeFieldsProps {
  /**
   * The stored record, not what is being typed. Rules such as hiding depreciation for land look at
   * this, while the inputs show `form`.
   */
  asset: BusinessAsset;
  form: AssetForm;
  /**
   * While this is undefined, preparing a sale is not offered.
   */
  book: BusinessAssetBook | undefined;
  onChange: (change: Partial<AssetForm>) => void;
  disabled: boolean;
}

/**
 * These are rendered as components, so they stay constants of the module. One created during a
 * render would be a new component each time, and its inputs would lose focus.
 */
type Fields = (props: ChangeFieldsProps) => React.ReactNode;

/** A text field for one of the values. */
const field = ({ form, onChange, disabled }: ChangeFieldsProps, name: keyof AssetForm) => ({
  value: form[name],
  // The computed key makes a change of one value: typing "Van" as the name reports { name: 'Van'
  // }, and the caller merges it.
  onChangeText: (text: string) => onChange({ [name]: text }),
  editable: !disabled,
});

const choice = (
  { form, onChange, disabled }: ChangeFieldsProps,
  name: keyof AssetForm,
  labels: Record<string, string>,
) => ({
  options: choicesOf(labels),
  value: form[name],
  onValueChange: (value: string) => onChange({ [name]: value }),
  disabled,
});

/** An amount of money for one of the values. */
const money = ({ form, onChange, disabled }: ChangeFieldsProps, name: keyof AssetForm) => ({
  cents: true,
  value: form[name],
  onChange: (text: string) => onChange({ [name]: text }),
  editable: !disabled,
});

const Details: Fields = (props) => (
  <>
    <TextInput label="Name" {...field(props, 'name')} />
    <TextInput label="Identification number" {...field(props, 'identification')} />
    <Select label="Condition" {...choice(props, 'condition', ASSET_CONDITION_LABELS)} />
    <TextInput label="Ownership notes" multiline {...field(props, 'ownershipNote')} />
    <TextInput label="Warranty ends (YYYY-MM-DD)" {...field(props, 'warrantyUntil')} />
    <TextInput label="Next service (YYYY-MM-DD)" {...field(props, 'nextService')} />
    <TextInput label="Next inspection (YYYY-MM-DD)" {...field(props, 'nextInspection')} />
  </>
);

const Acquisition: Fields = (props) => (
  <>
    <Select label="Kind of thing" {...choice(props, 'category', ASSET_CATEGORY_LABELS)} />
    <TextInput label="When acquired (YYYY-MM-DD)" {...field(props, 'acquiredOn')} />
    <AmountInput label="Purchase cost (UGX)" {...money(props, 'cost')} />
    <TextInput label="Why correct this?" {...field(props, 'note')} />
  </>
);

/**
 * Either an estimated value or a useful life has to be there before this can be saved. An empty
 * life reads as null and shows no error, "36" reads as 36, and "3.5" reads as undefined, which
 * shows the error and disables saving. "0" shows no error but doesn't count as a life, so the
 * estimated value is then required.
 */
const Value: Fields = (props) => (
  <>
    <AmountInput label="Estimated value now (UGX)" {...money(props, 'marketValue')} />
    <TextInput label="Valued on (YYYY-MM-DD)" {...field(props, 'valuedOn')} />
    {props.asset.category === 'LAND' ? (
      <ThemedText>Land is not depreciated.</ThemedText>
    ) : (
      <>
        <TextInput
          label="Expected useful life (months, optional)"
          inputMode="numeric"
          error={typedLife(props.form.life) === undefined ? 'Enter the number of months, such as 36.' : undefined}
          {...field(props, 'life')}
        />
        <AmountInput label="Value left at end (UGX, optional)" {...money(props, 'residual')} />
        <TextInput label="Start using it (YYYY-MM-DD, optional)" {...field(props, 'depreciationStart')} />
      </>
    )}
    <ThemedText variant="bodySmall" tone="muted">
      Estimated straight-line value loss, not a tax calculation or market appraisal.
    </ThemedText>
  </>
);

/**
 * Choosing USAGE hides the money input but doesn't clear it. If 5000 was typed before, it stays in
 * the form, yet the cost is sent empty.
 */
const Activity: Fields = (props) => (
  <>
    <Select label="What happened?" {...choice(props, 'kind', ASSET_ACTIVITY_LABELS)} />
    <CountInput inputMode="text" label="Date (YYYY-MM-DD)" {...field(props, 'on')} />
    <TextInput label="What happened or meter reading" multiline {...field(props, 'note')} />
    {props.form.kind !== 'USAGE' && <AmountInput label="Money spent (UGX, optional)" {...money(props, 'spent')} />}
  </>
);

const State: Fields = (props) => {
  const { source, status } = props.asset;
  // Goes by the stored status: a missing thing has to be saved with another status before a sale
  // can be prepared.
  const maySell =
    props.book?.permissions.includes('assets.approveSale') && source !== 'TEST_WHOLESALE' && status !== 'MISSING';
  // Taken out of the labels first, so that it is offered solely when `maySell` holds, and then as
  // the last entry.
  const { READY_TO_SELL, ...others } = ASSET_STATUS_LABELS;
  return (
    <>
      <Select
        label="What is happening to it?"
        {...choice(props, 'status', maySell ? { ...others, READY_TO_SELL } : others)}
      />
      <TextInput label="Why?" {...field(props, 'note')} />
      <ThemedText variant="bodySmall" tone="muted">
        Preparing it for sale does not list it or transfer ownership.
      </ThemedText>
    </>
  );
};

/** How each change is opened and saved, and what can be typed for it. */
export const CHANGE_FORMS: Record<AssetAction, { open: string; save: string; Fields: Fields }> = {
  DETAILS: { open: 'Update details', save: 'Save changes', Fields: Details },
  ACQUISITION: { open: 'Correct purchase details', save: 'Save correction', Fields: Acquisition },
  MOVE: { open: 'Move it or change who uses it', save: 'Save move', Fields: PlaceAndUser },
  VALUE: { open: 'Record its value', save: 'Save value', Fields: Value },
  ACTIVITY: { open: 'Record repairs, checks or use', save: 'Save record', Fields: Activity },
  STATE: { open: 'Change how it is used', save: 'Save status', Fields: State },
};

/** What a member with these duties may change. */
export function allowedChanges({ source }: BusinessAsset, permissions: readonly string[]): AssetAction[] {
  // Moving has its own duty and doesn't follow from managing. With 'assets.move' alone the result
  // is MOVE; with 'assets.manage' alone it is the other kinds, and ACQUISITION among them just for
  // an EXTERNAL source. The result keeps the order of `CHANGE_FORMS`.
  const manages = permissions.includes('assets.manage');
  return (Object.keys(CHANGE_FORMS) as AssetAction[]).filter((action) =>
    action === 'MOVE'
      ? permissions.includes('assets.move')
      : manages && (action !== 'ACQUISITION' || source === 'EXTERNAL'),
  );
}
