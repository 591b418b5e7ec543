/*
 * Fetches the user's notifications as two lists, all and unread, and reports read ones to the
 * servers. Both queries share the first part of their key, so one invalidation after `markRead`
 * refreshes both. The length of the unread list is also copied to the store for other screens.
 */
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { actions } from '@/Store/state';
import { store } from '@/Store/store';
import { CallFailure } from '@/services/failures';
import { beside } from '@/services/queries';
import type { Notification } from '@/services/replies/notificationReplies';
import { riru } from '@/services/riru';
import { rolesIn } from '@/services/sessionRecords';
import { constants } from '@/settings/constants';
import { emptyOrNullCheck } from '@/settings/helpers';

/**
 * Reads the store at the time of each call, so a request carries the role that is current then.
 */
const reader = () => {
  const { currentUserRole, decryptResponse } = store.getState();
  return {
    application: constants.App_Name,
    userid: decryptResponse.userid,
    role: rolesIn(currentUserRole, constants.App_Name)[0] ?? '',
  };
};

const useList = (status: 'A' | 'U') =>
  useQuery({
    queryKey: ['notifications', status],
    queryFn: () =>
      riru.getNotificationMessages({
        pagenumber: 0,
        pagesize: '100',
        ...reader(),
        status,
        entityid: store.getState().currentUserRole.entityId,
      }),
    meta: beside,
  });

/**
 * True if the servers answered, even with a failure that has a status but isn't marked as
 * rejected. Only then are the lists fetched again.
 */
const gotReply = (error: Error | null): boolean =>
  !error || (error instanceof CallFailure && error.status !== undefined && !error.rejected);

export const isUnread = ({ status }: Notification): boolean => status === 'U';

export function useNotifications() {
  const queries = useQueryClient();
  const all = useList('A').data ?? [];
  const { data: unread = [], isPending } = useList('U');
  const { mutate } = useMutation({
    mutationFn: (messages: Pick<Notification, 'messageid'>[]) =>
      riru.updatemessages({ updatestatus: 'R', currentstatus: 'U', ...reader(), messages }),
    meta: beside,
    onSettled: (_reply, error) =>
      gotReply(error) && queries.invalidateQueries({ queryKey: ['notifications'] }),
  });

  useEffect(() => {
    // While the query is pending, `unread` is only the empty default, and saving its length would
    // set the count to 0 too early.
    if (!isPending) {
      store.dispatch(actions.saveNotiCount(unread.length));
    }
  }, [isPending, unread.length]);

  return {
    all,
    unread,
    /** Notifications that are read already are not sent again. */
    markRead: (messages: readonly Notification[]): void => {
      const news = messages
        .filter(
          (message) => isUnread(message) && emptyOrNullCheck(message.messageid, null) !== null,
        )
        .map(({ messageid }) => ({ messageid }));
      // If all the messages were read already or had no id, no call is made.
      if (news.length > 0) {
        mutate(news);
      }
    },
  };
}
