import { AnswerAlert, Divider, failureOf, LoadError, ThemedText } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import { requestPackageInspection } from '../../api/calls/packages';
import { useArrivalRead } from '../../payments/useArrivalRead';
import { isInspectionRequested, type OrderPackageList } from '../../records/orders/orderPackages';
import { QuietPart } from '../../shared/QuietPart';
import { useCustomerWrites } from '../../shared/useCustomerWrites';
import { Muted } from '../Muted';
import { orderPackagesQuery } from './orderPackagesQuery';
import { Parcel } from './Parcel';
import { hasNews } from './parcelNews';

/** The parcels of an order. */
export const OrderPackagesSection = ({ orderId }: { orderId: string }) => <Parcels key={orderId} orderId={orderId} />;

function Parcels({ orderId }: { orderId: string }) {
  const read = useQuery({ ...orderPackagesQuery(orderId), ...useArrivalRead() });
  const writes = useCustomerWrites({
    record: `packages ${orderId}`,
    query: read,
    failureText: 'That did not work. Try again.',
  });
  const [openHistory, setOpenHistory] = useState<string>();
  const { data } = read;
  if (data === undefined && read.isError) {
    return <LoadError compact {...failureOf(read)} title="Could not load your parcels" />;
  }
  if (!Array.isArray(data?.packages) || !Array.isArray(data.merchant_parts)) return null;
  const { packages, merchant_parts: parts, several_packages: isNumbered } = data;
  if (packages.length === 0 && parts.length === 0) return null;

  const hasSeveralShops = parts.length > 1;
  const askToInspect = (packageId: string) =>
    void writes.write({
      name: packageId,
      sends: 'INSPECT',
      send: () => requestPackageInspection(packageId),
      isDone: (list) =>
        list?.packages.some((one) => one.package_id === packageId && isInspectionRequested(one)) ?? false,
    });
  const problem = writes.failureOf();

  return (
    <QuietPart title="Parcels" hasNews={packages.length === 0 || packages.some(hasNews)}>
      <HowGoodsTravel list={data} />
      {problem && <AnswerAlert tone="alert">{problem}</AnswerAlert>}
      {packages.map((parcel, index) => {
        const { package_id: id, label, merchant } = parcel;
        const shop = merchant && hasSeveralShops ? ` (${merchant})` : '';
        return (
          <Fragment key={id}>
            {index > 0 && <Divider />}
            <Parcel
              title={isNumbered ? `Parcel ${index + 1}${shop}: ${label}` : label}
              parcel={parcel}
              orderId={orderId}
              busy={writes.busy}
              onInspect={() => askToInspect(id)}
              isHistoryOpen={openHistory === id}
              onToggleHistory={() => setOpenHistory(openHistory === id ? undefined : id)}
            />
          </Fragment>
        );
      })}
    </QuietPart>
  );
}

function HowGoodsTravel({ list }: { list: OrderPackageList }) {
  const { merchant_parts: parts, without_tracking_number: untracked, packages } = list;
  const hasSeveralShops = parts.length > 1;
  const line = ({ merchant, text }: { merchant: string; text: string }) =>
    hasSeveralShops ? `${merchant}: ${text}` : text;
  return (
    <>
      {(hasSeveralShops || packages.length === 0) &&
        parts.map((part) => <ThemedText key={part.merchant_id}>{line(part)}</ThemedText>)}
      {untracked?.map((part) => (
        <Muted key={`${part.merchant} ${part.text}`} text={line(part)} />
      ))}
    </>
  );
}
