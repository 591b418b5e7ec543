import { useMutation } from '@tanstack/react-query';
import { memo, type ReactElement, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import images from '@/Assets/Images';
import { AppText } from '@/components/AppText';
import { Icon, type IconName } from '@/components/Icon';
import { ModalCard } from '@/components/ModalCard';
import { pickDocument, pickPhoto } from '@/platform/pickers';
import { useStrings } from '@/Store/useStrings';
import { showAlert } from '@/services/alerts';
import type { FileAnswer } from '@/services/attachments';
import { constants } from '@/settings/constants';
import { border, colors, iconSize, radius, space, themeColors, touch } from '@/settings/theme';
import { type AttachedFile, opening } from './attachedFile';
import { FieldTitle } from './FieldTitle';
import { sameValues, useSteadyCallbacks } from './steady';

/** The list of sources and the overlay stay until the promise settles, because reading the file may take long. */
type SetFile = (answer: FileAnswer, isImage?: boolean) => Promise<unknown>;

interface Props extends AttachedFile {
  title?: string | undefined;
  mandatory?: boolean | undefined;
  /**
   * Gets the picked file, or the wish to remove the file. It has to check the file. `isImage` is true if the file is
   * from the gallery.
   */
  setFile: SetFile;
  /** Locks only the button at the end of the field. A tap on the field itself still picks a file or shows it. */
  disableEditing?: boolean | undefined;
}

interface FieldProps extends Props {
  /** The largest size that is allowed, in bytes. Set it if it differs from the usual limit. */
  largest?: number | undefined;
  /** Locks the whole field. Its file can still be shown, but not removed, and no file can be added. */
  locked?: boolean | undefined;
}

interface Source {
  title: string;
  icon: IconName;
  /** Calls `onChosen` as soon as the person may have chosen a file, before the phone reads it. */
  pick: (setFile: SetFile, onChosen: () => void) => Promise<void>;
}

const documents = async (
  types: string[],
  setFile: SetFile,
  onChosen: () => void,
): Promise<void> => {
  try {
    const document = await pickDocument(types, onChosen);
    if (document) {
      await setFile(document, false);
    }
  } catch (error) {
    void showAlert('ERROR', `Sorry, ${(error as Error).message}`, ['Ok']);
  }
};

const gallery: Source = {
  title: 'Attach Image',
  icon: 'image',
  pick: async (setFile, onChosen) => {
    await setFile(await pickPhoto(onChosen), true);
  },
};

const pdf: Source = {
  title: 'Attach PDF',
  icon: 'picture-as-pdf',
  pick: (setFile, onChosen) => documents(['application/pdf'], setFile, onChosen),
};

const clip: Source = {
  title: 'Attach Audio/Video',
  icon: 'movie',
  pick: (setFile, onChosen) => documents(['audio/*', 'video/*'], setFile, onChosen),
};

/**
 * In milliseconds. Most files are read within this time, and then no overlay shows. It would only delay the person,
 * because it stays for another second.
 */
const QUICK = 300;

/**
 * Lets the person pick a file. If the phone needs longer to read it, the overlay stops all touches until it is read.
 * Otherwise the person could send the form without the file.
 */
function usePick(setFile: SetFile): (source: Source) => Promise<void> {
  const { mutate } = useMutation({ mutationFn: (reading: Promise<void>) => reading });
  return async ({ pick }) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const reading = pick(setFile, () => {
      timer ??= setTimeout(() => mutate(reading), QUICK);
    });
    try {
      await reading;
    } finally {
      clearTimeout(timer);
    }
  };
}

/** The files that a field takes, and the text that says so. */
interface Kind {
  sources: readonly [Source, ...Source[]];
  allowed: string;
  /** In bytes. */
  largest: number;
}

const paper: Kind = {
  sources: [gallery, pdf],
  allowed: 'Allowed PDF, JPEG and PNG',
  largest: constants.allowedFileSize,
};

const recording: Kind = {
  sources: [clip],
  allowed: 'Allowed .MP3/.MOV/.MP4/.AVI/.MPEG/.MPG',
  largest: constants.allowedAudioVideoFileSize,
};

/** Rounded down, so that no file of the shown size is refused. */
const sizeText = (bytes: number): string =>
  bytes < 1_000_000 ? `${Math.floor(bytes / 1000)} KB` : `${Math.floor(bytes / 100_000) / 10} MB`;

function FileField(props: FieldProps & { kind: Kind }): ReactElement {
  const { title, mandatory = false, fileName, locked = false, setFile, kind } = props;
  const isEndOff = locked || (props.disableEditing ?? false);
  const [choosing, setChoosing] = useState(false);
  const pick = usePick(setFile);
  const choose = (): void => {
    const [only, other] = kind.sources;
    if (other) {
      setChoosing(true);
    } else {
      void pick(only);
    }
  };
  return (
    <View style={styles.field}>
      {Boolean(title) && <FieldTitle mandatory={mandatory} title={title ?? ''} />}
      <View style={[styles.box, locked && styles.off]}>
        <Pressable
          accessibilityLabel={`${title ?? ''} ${fileName || 'Upload File'}`.trim()}
          accessibilityRole="button"
          disabled={locked && !fileName}
          onPress={fileName ? opening(props) : choose}
          style={styles.name}
        >
          {fileName ? <AppText numberOfLines={2}>{fileName}</AppText> : <Invitation off={locked} />}
        </Pressable>
        {fileName ? (
          <Remove disabled={isEndOff} icon="delete" setFile={setFile} />
        ) : (
          <Pressable
            aria-hidden
            disabled={isEndOff}
            onPress={choose}
            style={styles.end}
            tabIndex={-1}
          >
            <Icon color={colors.quietText} name="cloud-upload" />
          </Pressable>
        )}
      </View>
      <View style={styles.hints}>
        <AppText kind="small" style={styles.hint} tone="quiet">
          {kind.allowed}
        </AppText>
        <AppText kind="small" tone="quiet">
          {`Max size: ${sizeText(props.largest ?? kind.largest)}`}
        </AppText>
      </View>
      {choosing && (
        <Chooser
          fileName={fileName}
          onClose={() => setChoosing(false)}
          pick={pick}
          setFile={setFile}
          sources={kind.sources}
        />
      )}
    </View>
  );
}

const Invitation = ({ off }: { off: boolean }): ReactElement => (
  <AppText tone={off ? 'off' : 'normal'}>
    <AppText strong tone={off ? 'off' : 'accent'}>
      {'Upload '}
    </AppText>
    File
  </AppText>
);

function Remove({
  disabled,
  icon,
  setFile,
}: {
  disabled: boolean;
  icon: IconName;
  setFile: SetFile;
}): ReactElement {
  const strings = useStrings();
  return (
    <Pressable
      accessibilityLabel={strings.remove}
      accessibilityRole="button"
      disabled={disabled}
      onPress={() => setFile({ isDelete: true })}
      style={styles.end}
    >
      <Icon color={disabled ? colors.disabledText : themeColors.color2} name={icon} />
    </Pressable>
  );
}

function Chooser({
  fileName,
  setFile,
  sources,
  pick,
  onClose,
}: Pick<Props, 'fileName' | 'setFile'> &
  Pick<Kind, 'sources'> & {
    pick: (source: Source) => Promise<void>;
    onClose: () => void;
  }): ReactElement {
  const [picking, setPicking] = useState(false);
  const take = async (source: Source): Promise<void> => {
    // The field has got a file since the list was opened, because reading it took a while. The press removes this file.
    if (fileName) {
      void setFile({ isDelete: true });
      return;
    }
    setPicking(true);
    await pick(source);
    onClose();
  };
  return (
    <ModalCard onClose={onClose}>
      {sources.map((source) => (
        <Pressable
          accessibilityRole="button"
          disabled={picking}
          key={source.title}
          onPress={() => void take(source)}
          style={styles.source}
        >
          <Icon color={themeColors.color2} name={source.icon} />
          <AppText>{source.title}</AppText>
        </Pressable>
      ))}
    </ModalCard>
  );
}

function PhotoTile(props: Props): ReactElement {
  const { fileName, attachment, disableEditing = false, setFile } = props;
  const strings = useStrings();
  const pick = usePick(setFile);
  const uri = attachment?.attachmentcontent;
  return (
    <View style={styles.tile}>
      <Pressable
        accessibilityLabel={fileName || strings.addPhoto}
        accessibilityRole="button"
        onPress={fileName ? opening(props) : () => void pick(gallery)}
        style={styles.photo}
      >
        {fileName ? (
          <Image source={uri ? { uri } : images.avatar} style={styles.picture} />
        ) : (
          <Icon color={themeColors.color2} name="add" size={iconSize.large} />
        )}
      </Pressable>
      {Boolean(fileName) && (
        <View style={styles.cross}>
          <Remove disabled={disableEditing} icon="cancel" setFile={setFile} />
        </View>
      )}
    </View>
  );
}

const DrawnField = memo(FileField, sameValues);
const DrawnTile = memo(PhotoTile, sameValues);

/** A field for one photo or PDF. */
export const CustomFilePicker = (props: FieldProps): ReactElement => (
  <DrawnField {...useSteadyCallbacks(props)} kind={paper} />
);

export const CustomAudioVideoFilePicker = (props: FieldProps): ReactElement => (
  <DrawnField {...useSteadyCallbacks(props)} kind={recording} />
);

/** A square that takes a photo and shows it. */
export const CustomImagePicker = (props: Props): ReactElement => (
  <DrawnTile {...useSteadyCallbacks(props)} />
);

const TILE = 98;

const styles = StyleSheet.create({
  field: { gap: space.hair },
  box: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.fieldBorder,
    borderRadius: radius.field,
    borderStyle: 'dashed',
    borderWidth: border.field,
    flexDirection: 'row',
    minHeight: touch,
  },
  off: { backgroundColor: colors.disabled, borderColor: colors.disabled },
  name: { flex: 1, justifyContent: 'center', minHeight: touch, paddingLeft: space.medium },
  end: { alignItems: 'center', height: touch, justifyContent: 'center', width: touch },
  hints: { columnGap: space.small, flexDirection: 'row', flexWrap: 'wrap' },
  hint: { flexGrow: 1 },
  source: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: space.medium,
    minHeight: touch + space.small,
    paddingHorizontal: space.large,
  },
  tile: { height: TILE, width: TILE },
  photo: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.fieldBorder,
    borderRadius: radius.card,
    borderStyle: 'dashed',
    borderWidth: border.field,
    flex: 1,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { height: '100%', width: '100%' },
  cross: { bottom: -space.medium - 6, position: 'absolute', right: -space.medium - 6 },
});
