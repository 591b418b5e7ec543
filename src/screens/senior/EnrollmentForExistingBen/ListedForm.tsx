/*
 * Shows a listed senior's record beside the reply of the e-KYC, with a score for how well they
 * match, and prepares the enrolment. One match request, built from the record and the reply,
 * serves both the score on the screen and the one that is sent. SeniorDetails holds the rest of
 * the form and gets a function that builds the enrolee.
 */
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/AppText';
import { Card } from '@/components/Card';
import { ToggleViewWithoutLabel } from '@/components/fields/ToggleViewWithoutLabel';
import { MatchLevel } from '@/features/matchScore/MatchCard';
import { matchRequest } from '@/features/matchScore/rules';
import { fetchMatchScore, useMatchScore } from '@/features/matchScore/useMatchScore';
import { useStrings } from '@/Store/useStrings';
import { EkycDetailsView } from '@/screens/senior/enrolment/EkycDetailsView';
import { listedSenior, type SeniorEnrolment } from '@/screens/senior/enrolment/enrolees';
import { SeniorDetails } from '@/screens/senior/enrolment/SeniorDetails';
import type { BenMemberRecord } from '@/settings/records';
import { colors, themeColors } from '@/settings/theme';
import type { Filled } from './useListedMember';

interface Props extends Pick<SeniorEnrolment, 'identity' | 'ekyc'> {
  member: BenMemberRecord;
  /**
   * The details as useListedMember has completed them. They stand in where the record has gaps.
   */
  filled: Filled;
}

/**
 * The form for a senior citizen who is on a list of the scheme. It shows the details of the list beside those of the
 * e-KYC.
 */
export function ListedForm({ member, filled, identity, ekyc }: Props): ReactElement {
  const strings = useStrings();
  // Changes only the highlighting in EkycDetailsView; the score and the enrolment don't depend on
  // it.
  const [showsDifference, showDifference] = useState(true);
  const { name, guardian, gender, relation } = filled;
  // The record's own gender and guardian go first. Since || also passes over empty text, a gender
  // of '' gives way to the completed one.
  const match = matchRequest(
    {
      ...member,
      gender: member.gender || gender,
      fatherOrGuardianName: member.fatherOrGuardianName || guardian,
    },
    identity.reply,
  );
  const shown = useMatchScore(match, 'fuzzyMatchYexa');
  return (
    <SeniorDetails
      ekyc={ekyc}
      enrolee={async () => {
        // The score is awaited before the enrolee is built, so if fetching it fails, this function
        // rejects and gives no enrolee.
        const sent = await fetchMatchScore(match, 'fuzzyMatchYexa');
        // Unlike the match request, this passes the completed name, guardian and gender even where
        // the record has its own.
        return listedSenior({ member, name, guardian, gender, score: sent });
      }}
      home={member}
      identity={identity}
      phone={{
        first: member.mobileNumber,
        limit: { familyid: member.familyId, schemecd: 'YEXA' },
        needsLimit: true,
      }}
      relation={relation}
    >
      <Card title={strings.ekycDetails}>
        <EkycDetailsView
          ekycData={ekyc}
          highlightDifference={showsDifference}
          sourceData={member}
        />
        <View style={styles.line}>
          <AppText aria-hidden strong>
            {strings.difference}
          </AppText>
          <ToggleViewWithoutLabel
            activeStateColor={themeColors.color2}
            inActiveStateColor={colors.disabledText}
            slidderColor={themeColors.color3}
            isEnable={showsDifference}
            label={strings.difference}
            setIsEnable={showDifference}
          />
        </View>
        <MatchLevel {...shown} />
      </Card>
    </SeniorDetails>
  );
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
});
