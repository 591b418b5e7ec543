/*
 * Lays out a whole request or claim: the patient, the requested rows, drugs, forms and, if there
 * are packages, the amounts. The data come from `preview`, while `look` decides on titles, kinds
 * of rows and optional sections, so the preview page and the sheet can share this component. A
 * referral appears only if the look asks for it and the request has one.
 */
import type { ReactElement } from 'react';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { CustomFileTag, CustomTextTag } from '@/components/ReadOnlyTag';
import { useAttachment } from '@/features/attachment/useAttachment';
import { RowList } from '@/features/caseRows/RowList';
import { CasePatient } from '../CasePatient';
import { packagesIn } from '../facts/amount';
import { ReadOnlyForms } from '../forms/ReadOnlyForms';
import type { Referral } from '../request';
import { drugRow } from '../rows/claim';
import { RequestLists } from '../rows/RequestLists';
import { packageRow, referralComponentRow } from '../rows/rowKinds';
import { Totals } from '../rows/Totals';
import type { Preview, PreviewLook } from './previewKinds';

/**
 * Stands in for a look without `packages`: a single list that includes the status of a package.
 */
const decidedPackages = (hasGst: boolean) => [packageRow({ hasGst, hasStatus: true })];

/** Shows a whole request, read-only. */
export function RequestSummary({
  look,
  preview,
}: {
  look: PreviewLook;
  preview: Preview;
}): ReactElement {
  // The investigations in `request` also decide on `hasCosts`: one amount other than 0 is enough.
  // With '0' and '150' it is true, with '0' and '0.00' it is false.
  const { preAuthPayload: request, dynamicForms } = preview.previewDetails;
  const { amount, referraldetails, remarks } = request;
  // If this is empty, the whole block of amounts is left out, and the remarks with it, even if the
  // look has `hasRemarks`.
  const packages = packagesIn(amount);
  // The default applies only if the look leaves `packages` out. The look of a claim returns two
  // kinds, so the same packages are listed twice, once in each form. The place in that array
  // serves as the React key, so the order of kinds should stay stable.
  const { packages: packageKinds = decidedPackages } = look;
  return (
    <>
      <CasePatient
        details={look.details}
        isAlwaysOpen
        noWallet={look.noWallet}
        person={preview.beneficiaryInfoFromAPI}
        photo={preview.beneficiaryImage?.attachmentcontent}
        registrationid={preview.selectedBeneficiaryData.registrationid}
        years=" y.o. | "
      />
      <RequestLists
        hasCosts={request.investigations.some((one) => Number(one.amount) !== 0)}
        implantKind={look.implantKind}
        investigationKind={look.investigationKind}
        request={request}
        treatments={look.treatments}
      >
        {look.hasReferral && referraldetails && <ReferralSummary referral={referraldetails} />}
      </RequestLists>
      <RowList kind={drugRow} records={request.drugsandconsumables} title="Drugs and Consumables" />
      <ReadOnlyForms forms={dynamicForms.forms} />
      {packages.length > 0 && (
        <>
          <AppText accessibilityRole="header" kind="title" strong tone="accent">
            Amount and Incentive Details
          </AppText>
          <Totals amount={amount} lines={look.totals} />
          {packageKinds(preview.isGstApplicable).map((kind, place) => (
            <RowList key={String(place)} kind={kind} records={packages} />
          ))}
          {look.hasRemarks && (
            <Card>
              <CustomTextTag text={String(remarks ?? '')} title="Remarks" />
            </Card>
          )}
        </>
      )}
    </>
  );
}

/**
 * Being a component of its own, it calls the hook `useAttachment` only while a referral is shown.
 * A hook can't be called conditionally inside `RequestSummary`.
 */
function ReferralSummary({ referral }: { referral: Referral }): ReactElement {
  const openFile = useAttachment();
  // Despite the plural this is a single file, whose name is read directly. Without it, the row for
  // the document is left out.
  const { attachments } = referral;
  return (
    <>
      <AppText accessibilityRole="header" kind="title" strong tone="accent">
        Referral Details
      </AppText>
      <Card>
        <CustomTextTag text={referral.referralnumber} title="Referral Number" />
        <CustomTextTag text={referral.hospitalname} title="Wellness Center/Govt. Hospital" />
        <CustomTextTag text={referral.dateofreferral} title="Date of Referral" />
        <CustomTextTag text={referral.referralType} title="Referral Type" />
        <CustomTextTag text={referral.endorsementby} title="Referral/Endorsement By" />
        <CustomTextTag text={referral.endorsementhospital} title="Endorsement Hospital" />
        <CustomTextTag text={referral.remarks?.trim()} title="Remarks" />
        {attachments && (
          <CustomFileTag
            attachment={attachments}
            fileName={attachments.attachmentname}
            showFile={() => openFile(attachments)}
            title="Upload Document"
          />
        )}
      </Card>
      <RowList kind={referralComponentRow} records={referral.componentdetails} />
    </>
  );
}
