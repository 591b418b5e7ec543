import { valueAt } from '@/components/RecordCards';
import type { Doctor } from '@/services/replies/placeReplies';
import type { Identifier } from '@/settings/records';

/** The first of a doctor's specializations. */
export function specializationOf({ specialization }: Doctor): Identifier | undefined {
  try {
    return valueAt(JSON.parse(String(specialization)), '0.label');
  } catch {
    return undefined;
  }
}

/**
 * The doctors whose name or specialization contains the typed text. The specialization is searched as the server writes
 * it.
 */
export function doctorsMatching(doctors: readonly Doctor[], typed: string): readonly Doctor[] {
  const sought = typed.toLowerCase();
  return doctors.filter(({ name, specialization }) =>
    [name, specialization].some((text) =>
      String(text ?? '')
        .toLowerCase()
        .includes(sought),
    ),
  );
}
