/*
 * Builds declarations by choosing options, and checks when a scheme is lacking, when the
 * declaration is done, and what is sent for it.
 */
import {
  declaredAs,
  declaredSchemes,
  isDeclared,
  lacksScheme,
  undeclared,
  withOption,
} from './declaration';

/**
 * `former` lets one choice follow another. In `choose('CGHS', choose('None'))` the confirmation
 * that came with None has to be dropped.
 */
const choose = (key: string, former = undeclared) => {
  const option = declaredSchemes.find((scheme) => scheme.key === key);
  // The cast is for the compiler only. A key that no option has would make `withOption` throw when
  // it reads `option.key`.
  return withOption(former, option as NonNullable<typeof option>);
};
const confirmed = (key: string, scheme = '') => ({ ...choose(key), scheme, isConfirmed: true });

test.each([
  ['nothing chosen', undeclared, { lacks: true, done: false }],
  ['no scheme', choose('None'), { lacks: false, done: true }],
  ['a scheme chosen after none', choose('CGHS', choose('None')), { lacks: false, done: false }],
  ['a scheme that is given up', confirmed('CGHS'), { lacks: false, done: true }],
  ['another scheme by name', confirmed('Any', 'Jan Seva'), { lacks: false, done: true }],
  ['a name emptied after the tick', confirmed('Any'), { lacks: true, done: false }],
  ['a name of blanks', confirmed('Any', '  '), { lacks: true, done: false }],
])('a declaration with %s', (_, declaration, { lacks, done }) => {
  expect(lacksScheme(declaration)).toBe(lacks);
  expect(isDeclared(declaration)).toBe(done);
});

test('a scheme that is none of the options is sent with its typed name, and the others as their option', () => {
  expect(declaredAs(confirmed('Any', 'Jan Seva'))).toEqual([
    expect.stringMatching(/^Any cashless/),
    'Jan Seva',
  ]);
  const cghs = 'CGHS – Central Government Health Scheme';
  // A name that was typed for another option must not be sent along with CGHS.
  expect(declaredAs(confirmed('CGHS', 'Jan Seva'))).toEqual([cghs, cghs]);
});
