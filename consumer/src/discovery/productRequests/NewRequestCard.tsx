/*
 * Draws the form for a product request without holding its values: each field reports its own
 * change through onChange, and the new values come back as form. The categories loaded here serve
 * twice, as tiles to choose from and as the list against which the chosen id is checked. The send
 * button waits for what missingInRequest names, and the note below it tells how the last send
 * went.
 */
import {
  AmountInput,
  Button,
  Card,
  CountInput,
  countProblem,
  QueryState,
  Stack,
  TextInput,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { CategoryChoice } from './CategoryChoice';
import { topCategoriesQuery } from './productRequestQueries';
import { RequestNote } from './RequestNote';
import { missingInRequest, type RequestForm } from './requestForm';
import type { RequestActions } from './useRequestActions';

interface NewRequestCardProps {
  form: RequestForm;
  /**
   * Takes just the fields that changed, such as { brand }, so the receiver has to merge them into
   * the rest.
   */
  onChange: (change: Partial<RequestForm>) => void;
  sending: boolean;
  said: RequestActions['said'];
  onSend: () => void;
}

export function NewRequestCard({ form, onChange, sending, said, onSend }: NewRequestCardProps) {
  // Until this has loaded, the check below gets an empty list, so even a category that came with
  // the search counts as not chosen and the request can't go out.
  const categories = useQuery(topCategoriesQuery);
  // Closing the details drops the inputs but not their values, which live in form. A quantity or
  // budget that can't be read holds the request back even while it is hidden.
  const [showsMore, setShowsMore] = useState(false);
  // The form is empty again, and nothing is missing until the customer begins the next one.
  const isSent = said?.tone === 'success' && !form.productName && !form.categoryId;
  // Just after a send, isSent turns the button off without naming anything as missing. The first
  // letter typed makes isSent false, and the button then waits with "Name the product."
  return (
    <Card>
      <Stack gap={3} evenButtons>
        <TextInput
          label="Product name"
          value={form.productName}
          onChangeText={(productName) => onChange({ productName })}
        />
        <ThemedText variant="label">Category</ThemedText>
        <QueryState query={categories} skeleton="tiles" skeletonRows={6} compact errorTitle="Couldn't load categories">
          {(rows) => (
            <CategoryChoice
              categories={rows}
              chosen={form.categoryId}
              onChoose={(categoryId) => onChange({ categoryId })}
            />
          )}
        </QueryState>
        <Button variant="secondary" size="sm" expanded={showsMore} onPress={() => setShowsMore(!showsMore)}>
          {showsMore ? 'Hide details' : 'Add details or budget (optional)'}
        </Button>
        {showsMore && <Details form={form} onChange={onChange} />}
        <ThemedText variant="bodySmall" tone="muted">
          Merchants see what you ask for and your delivery area. They do not see your name, phone number or exact
          location. Do not put contact details in a request.
        </ThemedText>
        <Button
          loading={sending}
          disabled={isSent}
          waitsFor={!isSent && missingInRequest(form, categories.data ?? [])}
          onPress={onSend}
        >
          Send request
        </Button>
        <RequestNote said={said} />
      </Stack>
    </Card>
  );
}

/**
 * Quantity and budget stay text while they are typed, so "90,000/=" is kept as it stands.
 * newRequest makes numbers of them when the request is sent.
 */
const Details = ({ form, onChange }: Pick<NewRequestCardProps, 'form' | 'onChange'>) => (
  <>
    <TextInput label="Brand (optional)" value={form.brand} onChangeText={(brand) => onChange({ brand })} />
    <TextInput
      label="Details: model, size, colour, specifications (optional)"
      multiline
      value={form.details}
      onChangeText={(details) => onChange({ details })}
    />
    <CountInput
      label="Quantity"
      value={form.quantity}
      error={countProblem(form.quantity)}
      onChangeText={(quantity) => onChange({ quantity })}
    />
    <AmountInput label="Budget in UGX (optional)" value={form.budget} onChange={(budget) => onChange({ budget })} />
  </>
);
