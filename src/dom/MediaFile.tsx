'use dom';

import { type ReactElement, useEffect, useRef, useState } from 'react';
import { type FilePage, useZoom } from './page';

interface Props extends FilePage {
  /** The MIME type of a clip; absent for a picture. */
  clipType: string | undefined;
}

/** The file stands only in attributes of elements that run no script, whatever it holds. */
export default function MediaFile({ clipType, ...file }: Props): ReactElement {
  return (
    <div style={{ inset: 0, position: 'absolute' }}>
      {clipType === undefined ? <Picture {...file} /> : <Clip {...file} type={clipType} />}
    </div>
  );
}

/** A tap enlarges the picture, and so do two fingers on a phone. */
function Picture({ address, tell }: FilePage): ReactElement {
  const frame = useRef<HTMLDivElement>(null);
  const [large, setLarge] = useState(false);
  useZoom();
  useEffect(() => {
    if (large && frame.current) {
      const { scrollWidth, clientWidth, scrollHeight, clientHeight } = frame.current;
      frame.current.scrollTo((scrollWidth - clientWidth) / 2, (scrollHeight - clientHeight) / 2);
    }
  }, [large]);
  return (
    <div ref={frame} style={{ display: 'flex', height: '100%', overflow: 'auto' }}>
      <button
        onClick={() => setLarge(!large)}
        type="button"
        style={{
          background: 'none',
          border: 0,
          cursor: large ? 'zoom-out' : 'zoom-in',
          flexShrink: 0,
          margin: 'auto',
          padding: 0,
          ...(large ? { width: '300%' } : { height: '100%', width: '100%' }),
        }}
      >
        <img
          alt="File"
          onError={() => void tell('unreadable')}
          onLoad={() => void tell('shown')}
          src={address}
          style={{ height: '100%', objectFit: 'contain', verticalAlign: 'top', width: '100%' }}
        />
      </button>
    </div>
  );
}

function Clip({ address, tell, type }: FilePage & { type: string }): ReactElement {
  const Player = type.includes('video/') ? 'video' : 'audio';
  return (
    <div style={{ alignItems: 'center', display: 'flex', height: '100%' }}>
      <Player
        controls
        onLoadedMetadata={() => void tell('shown')}
        preload="auto"
        style={{ maxHeight: '100%', width: '100%' }}
      >
        <source onError={() => void tell('unreadable')} src={address} type={type} />
      </Player>
    </div>
  );
}
