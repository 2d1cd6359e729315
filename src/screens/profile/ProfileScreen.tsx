/*
 * Puts a fixed header above a page's content: title bar, the person's card and, if given, tabs.
 * One flag tells the user's own page from another employee's; it goes to the card as it is and,
 * turned round, as updatePFP, so that is on for the own page only.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MainHeader } from '@/components/frame/MainHeader';
import { Screen } from '@/components/frame/Screen';
import { colors } from '@/components/looks/styles';
import { SchedleProfilCard } from '@/components/people/SchedleProfilCard';
import { BackButton } from '@/components/press/BackButton';
import { NotificationButton } from '@/components/press/Buttons';
import { HasPrivileges } from '@/foundation/HasPrivileges';
import { PRIVILEGES } from '@/foundation/privileges';

/**
 * The type of `data` is borrowed from the card, so a change to what the card accepts reaches the
 * callers of this frame.
 */
interface ProfileScreenProps extends Pick<ComponentProps<typeof SchedleProfilCard>, 'data'> {
  /** The page is another employee's. */
  isEmp?: boolean;
  tabs?: ReactNode;
  /**
   * Nothing is wrapped around it here, so pages bring their own list or ScrollView.
   */
  children: ReactNode;
}

/** The frame of the pages about a person's days. */
export const ProfileScreen = ({ data, isEmp = false, tabs, children }: ProfileScreenProps) => (
  <Screen
    header={
      <>
        <MainHeader
          title="schedule history"
          leftButton={<BackButton />}
          rightButton={
            <HasPrivileges reqireMain={[PRIVILEGES.VIEW_NOTIFICATIONS_HISTORY]}>
              <NotificationButton />
            </HasPrivileges>
          }
        />
        <SchedleProfilCard
          data={data}
          isEmp={isEmp}
          updatePFP={!isEmp}
          hideNotification
          conatainerStyle={styles.card}
        />
        {tabs}
      </>
    }
  >
    {children}
  </Screen>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 15,
    marginBottom: 10,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 15,
    backgroundColor: colors.card,
  },
});
