'use dom';

import {
  type DivIcon,
  divIcon,
  type LatLngBoundsLiteral,
  type LatLngTuple,
  type Layer,
  type Map as LeafletMap,
  layerGroup,
  marker,
  map as openMap,
  svgOverlay,
  tileLayer,
} from 'leaflet';
import 'leaflet/dist/leaflet.css';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import { colors, font, themeColors, touch } from '@/settings/theme';
import type { DomStyle } from './page';
import { type PlacesOnMap, placeNames } from './places';

interface Props extends PlacesOnMap {
  /** The name of the phone's position on the map, and of the button that shows this position again. */
  here: string;
  onPress: (place: number) => Promise<void>;
  /**
   * Opens the address of a link outside the map. Otherwise the link would replace the map, and there would be no way
   * back.
   */
  onLink: (address: string) => Promise<unknown>;
  dom?: DomStyle;
}

/**
 * The zoom level at which the map shows a town with its roads. The button for the phone's position enlarges the map up
 * to this level.
 */
const TOWN = 11;

const NAME = 'name-of-place';

/** A light shadow that keeps a name readable on streets and borders. */
const halo = ['1px 1px', '-1px 1px', '1px -1px', '-1px -1px', '0 0']
  .map((shift) => `${shift} 2px ${colors.surface}`)
  .join();

const corners: LatLngBoundsLiteral = [
  [6.76, 68.18],
  [37.05, 97.42],
];

function drawn({ viewBox, locations }: NonNullable<PlacesOnMap['outline']>): Layer {
  const land = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
  land.setAttribute('viewBox', viewBox);
  land.setAttribute('preserveAspectRatio', 'none');
  for (const { path } of locations) {
    const state = document.createElementNS('http://www.w3.org/2000/svg', 'path');
    state.setAttribute('d', path);
    state.setAttribute('fill', themeColors.color3);
    state.setAttribute('stroke', colors.fieldBorder);
    state.setAttribute('vector-effect', 'non-scaling-stroke');
    land.append(state);
  }
  return svgOverlay(land, corners, { attribution: 'Map: mapsvg.com, CC BY 4.0' });
}

const picture = (drawing: string): string =>
  `<svg aria-hidden="true" height="${touch}" viewBox="0 0 24 24" width="${touch}">${drawing}</svg>`;

const pinPicture = picture(
  `<path d="M12 1C8 1 5 4 5 8c0 5 7 14 7 14s7-9 7-14c0-4-3-7-7-7z" fill="${themeColors.color2}" stroke="${colors.surface}"/>
   <path d="M12 4.5v7M8.5 8h7" stroke="${colors.surface}" stroke-width="2"/>`,
);

/** Makes a pin and its name. The name stays hidden until there is room for it. */
function pinIcon(name: string): DivIcon {
  const pin = document.createElement('div');
  pin.innerHTML = pinPicture;
  const label = document.createElement('div');
  // Screen readers already read this name, because the pin is a button with this title.
  label.setAttribute('aria-hidden', 'true');
  label.className = NAME;
  // The name comes from a server, so it must never be read as HTML.
  label.textContent = name;
  Object.assign(label.style, {
    color: colors.text,
    display: '-webkit-box',
    fontSize: `${font.small.fontSize}px`,
    lineHeight: `${font.small.lineHeight}px`,
    maxWidth: '120px',
    overflow: 'hidden',
    overflowWrap: 'anywhere',
    position: 'absolute',
    textAlign: 'center',
    textShadow: halo,
    visibility: 'hidden',
    webkitBoxOrient: 'vertical',
    webkitLineClamp: '2',
    width: 'max-content',
  });
  pin.append(label);
  return divIcon({
    className: '',
    html: pin,
    iconAnchor: [touch / 2, (touch * 22) / 24],
    iconSize: [touch, touch],
  });
}

/**
 * Shows the names for which there is room at the moment. Their size has to be measured, because phones enlarge the text
 * in a web view.
 */
function showNames(page: HTMLElement): void {
  const boxOf = (drawing: Element | Range): DOMRect => drawing.getBoundingClientRect();
  const names = Array.from(page.querySelectorAll<HTMLElement>(`.${NAME}`), (label) => {
    const words = document.createRange();
    words.selectNodeContents(label);
    const icon = label.parentElement ?? label;
    const pin = boxOf(icon.querySelector('path') ?? icon);
    return { label, icon: boxOf(icon), pin, width: boxOf(words).width, height: label.offsetHeight };
  });
  const drawn = page.querySelectorAll(
    'button, .leaflet-control, .leaflet-marker-icon svg > :first-child',
  );
  const spots = placeNames(names, Array.from(drawn, boxOf), boxOf(page));
  for (const [index, { label, icon, width }] of names.entries()) {
    const spot = spots[index];
    label.style.visibility = spot ? 'visible' : 'hidden';
    if (spot) {
      // If a name has more than one line, part of its box is empty, half of it on each side.
      label.style.left = `${spot.left - icon.left - (label.offsetWidth - width) / 2}px`;
      label.style.top = `${spot.top - icon.top}px`;
    }
  }
}

const hereIcon = divIcon({
  className: '',
  html: picture(
    `<circle cx="12" cy="12" fill="${themeColors.color1}" r="6" stroke="${colors.surface}"/>
     <circle cx="12" cy="12" fill="${themeColors.color5}" r="3"/>`,
  ),
  iconSize: [touch, touch],
});

/** A map of the places around the phone. Two fingers enlarge it. */
export default function PlacesMap({
  outline,
  pins,
  position,
  region,
  streets,
  here,
  onPress,
  onLink,
}: Props): ReactElement {
  const page = useRef<HTMLDivElement>(null);
  const frame = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<LeafletMap>();
  const app = useRef({ onLink, onPress });
  app.current = { onLink, onPress };
  const own: LatLngTuple | undefined = position && [position.latitude, position.longitude];

  // biome-ignore lint/correctness/useExhaustiveDependencies: a phone passes a new copy of the same outline each time.
  useEffect(() => {
    if (!frame.current) {
      return;
    }
    const opened = openMap(frame.current, {
      // The outline of the country shows no more details at a higher zoom level.
      maxZoom: outline ? TOWN + 1 : 18,
      zoomControl: false,
    });
    opened.attributionControl.setPrefix(false);
    opened.addLayer(
      outline ? drawn(outline) : tileLayer(streets.tiles, { attribution: streets.credit }),
    );
    opened.attributionControl.getContainer()?.addEventListener('click', (event) => {
      const link = event.target instanceof Element && event.target.closest('a');
      if (link) {
        event.preventDefault();
        void app.current.onLink(link.href);
      }
    });
    setMap(opened);
    return () => void opened.remove();
  }, []);

  useEffect(() => {
    const show = (): void => void map?.fitBounds(region, { animate: false, padding: [24, 24] });
    show();
    // A phone may set the height of the page only after it has drawn the map.
    map?.on('resize', show);
    return () => void map?.off('resize', show);
  }, [map, region]);

  useEffect(() => {
    const markers = pins.map(({ latitude, longitude, title, place }) =>
      marker([latitude, longitude], { icon: pinIcon(title), title }).on(
        'click',
        () => void app.current.onPress(place),
      ),
    );
    const layer = layerGroup(markers);
    map?.addLayer(layer);
    return () => void layer.remove();
  }, [map, pins]);

  useEffect(() => {
    if (!(map && position)) {
      return;
    }
    const dot = marker([position.latitude, position.longitude], {
      icon: hereIcon,
      interactive: false,
      keyboard: false,
      title: here,
    }).addTo(map);
    return () => void dot.remove();
  }, [map, position, here]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: pins and the position take room from the names.
  useEffect(() => {
    const show = (): void => void (page.current && showNames(page.current));
    show();
    map?.on('moveend', show);
    return () => void map?.off('moveend', show);
  }, [map, pins, position, here]);

  return (
    <div ref={page} style={{ inset: 0, isolation: 'isolate', position: 'absolute' }}>
      <div ref={frame} style={{ background: colors.ground, height: '100%' }} />
      {own && (
        <button
          aria-label={here}
          onClick={() => map?.setView(own, Math.max(map.getZoom(), TOWN))}
          style={{
            background: colors.surface,
            border: `1px solid ${colors.fieldBorder}`,
            borderRadius: touch,
            height: touch,
            padding: 0,
            position: 'absolute',
            right: 12,
            top: 12,
            width: touch,
            zIndex: 1000,
          }}
          type="button"
        >
          <svg aria-hidden="true" height="24" viewBox="0 0 24 24" width="24">
            <g fill="none" stroke={themeColors.color2} strokeWidth="2">
              <circle cx="12" cy="12" r="7" />
              <path d="M12 1v4M12 19v4M1 12h4M19 12h4" />
            </g>
            <circle cx="12" cy="12" fill={themeColors.color2} r="3.5" />
          </svg>
        </button>
      )}
    </div>
  );
}
