'use dom';

import { type ReactElement, useState } from 'react';
import type { FilePage } from './page';
import { Zoom } from './Zoom';

interface Props extends FilePage {
  /** The MIME type of a film or a sound. It is undefined for a picture. */
  clipType: string | undefined;
}

/**
 * Shows a picture, or plays a film or a sound. The file is used only in attributes of elements that run no scripts, so
 * it can do no harm.
 */
export default function MediaFile({ clipType, ...file }: Props): ReactElement {
  return (
    <div style={{ inset: 0, position: 'absolute' }}>
      {clipType === undefined ? <Picture {...file} /> : <Clip {...file} type={clipType} />}
    </div>
  );
}

function Picture({ address, tell }: FilePage): ReactElement {
  // The picture stays hidden until its shape is known.
  const [ratio, setRatio] = useState(0);
  return (
    <Zoom ratio={ratio}>
      <img
        alt="File"
        onError={() => void tell('unreadable')}
        onLoad={({ currentTarget: { naturalHeight, naturalWidth } }) => {
          setRatio(naturalWidth / naturalHeight);
          void tell('shown');
        }}
        src={address}
        style={{ display: 'block', width: '100%' }}
      />
    </Zoom>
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
