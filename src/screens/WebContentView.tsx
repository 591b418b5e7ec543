import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '@/app/routes';
import { HeaderBarSmall } from '@/components/HeaderBand';
import { loadWhenShown } from '@/components/loadWhenShown';
import { HtmlView } from '@/platform/HtmlView';
import { colors, font, themeColors } from '@/settings/theme';

/** Sample states, each with the position of its tooltip on the map. */
const states = [
  { id: 'rj', color: '#7A4A00', users: '1,80,000', x: 140, y: 240 },
  { id: 'up', color: '#7A2E5D', users: '3,20,000', x: 275, y: 250 },
  { id: 'mh', color: '#006272', users: '2,40,000', x: 175, y: 410 },
  { id: 'ka', color: '#3F4A8A', users: '1,50,000', x: 160, y: 500 },
];

type India = typeof import('@svg-maps/india')['default'];

const land = (india: India): string[] =>
  india.locations.map(({ id, name, path }) => {
    const state = states.find((each) => each.id === id);
    const focus = state ? `class="${id}" style="fill:${state.color}" tabindex="0"` : '';
    return `<path ${focus} aria-label="${name}" d="${path}"/>`;
  });

const tooltips = (india: India): string[] =>
  states.map(({ id, users, x, y }) => {
    const name = india.locations.find((each) => each.id === id)?.name;
    return `<text class="${id}" x="${x}" y="${y}">${name}<tspan x="${x}" dy="24">${users} monthly users</tspan></text>`;
  });

const shown = states.map(({ id }) => `path.${id}:is(:hover, :focus) ~ text.${id}`);

/** The page needs no scripts: a state shows its tooltip while it is touched or has the focus. */
const page = (india: India): string => `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<style>
  body { background: ${colors.ground}; color: ${colors.quietText}; display: flex; flex-direction: column;
    font: ${font.small.fontSize}px/1.5 system-ui, sans-serif; height: 100vh; margin: 0; overflow: hidden; text-align: center }
  svg { flex: 1; min-height: 0 }
  path { fill: ${themeColors.color3}; outline: 0; stroke: ${colors.surface} }
  text { display: none; font-size: 20px; font-weight: bold; paint-order: stroke; pointer-events: none;
    stroke: ${colors.surface}; stroke-width: 6px; text-anchor: middle }
  ${shown.join(', ')} { display: block }
</style>
<svg viewBox="${india.viewBox}">${land(india).join('')}${tooltips(india).join('')}</svg>
<p>Map: mapsvg.com, CC BY 4.0</p>`;

/**
 * The map is imported dynamically here and in `DemoHmMap`. Otherwise the web build would load it at every start,
 * because two screens use it.
 */
const Chart = loadWhenShown(async () => {
  const html = page((await import('@svg-maps/india')).default);
  return () => <HtmlView html={html} />;
});

/** A sample of a web page with a chart. */
export function WebContentView({ navigation }: ScreenProps<'WebContentView'>): ReactElement {
  return (
    <View style={styles.fill}>
      <HeaderBarSmall navigation={navigation} title="Web Content View" />
      <Chart />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
