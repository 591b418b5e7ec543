import { existingSchemes } from '@/settings/strings/everyLanguage';

export const declaredSchemes = existingSchemes('–', '–');

/** The scheme that a person has already, and their consent to give it up. */
export interface Declaration {
  readonly option: (typeof declaredSchemes)[number] | undefined;
  /** The typed name of the scheme, if it is none of the options. */
  readonly scheme: string;
  readonly isConfirmed: boolean;
}

export const undeclared: Declaration = { option: undefined, scheme: '', isConfirmed: false };

export const hasNone = ({ option }: Declaration): boolean => option?.key === 'None';
export const isNamed = ({ option }: Declaration): boolean => option?.key === 'Any';

/** The declaration with another option. A person without a scheme has nothing to give up, and so nothing to confirm. */
export const withOption = (
  { scheme }: Declaration,
  option: NonNullable<Declaration['option']>,
): Declaration => ({ option, scheme, isConfirmed: option.key === 'None' });

/** Whether it is still unknown which scheme the person would give up. */
export const lacksScheme = (declaration: Declaration): boolean =>
  !declaration.option || (isNamed(declaration) && declaration.scheme.trim() === '');

export const isDeclared = (declaration: Declaration): boolean =>
  declaration.isConfirmed && !lacksScheme(declaration);

/** The chosen option, and the name of the scheme that the person gives up. */
export function declaredAs(declaration: Declaration): readonly [option: string, scheme: string] {
  const option = declaration.option?.value ?? '';
  return [option, isNamed(declaration) ? declaration.scheme : option];
}
