/*
 * Renders a page header three times: with a title alone, with a short subtitle and a button, and
 * with texts long enough to compete with the button for room. It holds no state, and its buttons
 * have no press handler.
 */
import { Button, PageHeader } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

export function Page() {
  return (
    <>
      <Sample name="Title alone">
        <PageHeader title="Customers" />
      </Sample>
      <Sample name="With subtitle and action">
        <PageHeader title="Orders" subtitle="12 open" actions={<Button size="sm">New order</Button>} />
      </Sample>
      <Sample name="Long title">
        <PageHeader
          title="Nakato Wholesale Traders Limited, Kampala"
          subtitle="Customer since March 2024, with three delivery places in Ntinda and Bukoto"
          actions={
            <Button size="sm" variant="secondary" icon="edit">
              Edit customer
            </Button>
          }
        />
      </Sample>
    </>
  );
}
