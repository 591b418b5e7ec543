import { existingSchemes } from '@/settings/strings/everyLanguage';

export const declaredSchemes = existingSchemes('–', '–');

/** The scheme that a person has already, and their consent to give it up. */
export interface Declaration {
  readonly option: (typeof declaredSchemes)[number] | undefined;
  /** The name of a scheme that is no option itself. */
  readonly scheme: string;
  readonly isConfirmed: boolean;
}

export const undeclared: Declaration = { option: undefined, scheme: '', isConfirmed: false };

export const hasNone = ({ option }: Declaration): boolean => option?.key === 'None';
export const isNamed = ({ option }: Declaration): boolean => option?.key === 'Any';

/** A person without a scheme has nothing to give up, and so nothing to confirm. */
export const withOption = (
  { scheme }: Declaration,
  option: NonNullable<Declaration['option']>,
): Declaration => ({ option, scheme, isConfirmed: option.key === 'None' });

/** It isn't known yet what would be given up. */
export const lacksScheme = (declaration: Declaration): boolean =>
  !declaration.option || (isNamed(declaration) && declaration.scheme.trim() === '');

export const isDeclared = (declaration: Declaration): boolean =>
  declaration.isConfirmed && !lacksScheme(declaration);

/** The scheme as the person was asked for it, and its name. */
export function declaredAs(declaration: Declaration): readonly [option: string, scheme: string] {
  const option = declaration.option?.value ?? '';
  return [option, isNamed(declaration) ? declaration.scheme : option];
}
