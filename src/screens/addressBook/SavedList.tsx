/*
 * Shows saved entries with an edit button each, or in their place a failure, a text for an empty
 * list or a loading sign. The entries are drawn from `items`, while `load` reports how reading
 * them went, so a list that is already known stays when reading fails. Adding and editing both go
 * through `press`, which opens the form and reports the click. The brand decides some details of
 * the empty page.
 */
import { useRef } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/Icon';
import { MessagePanel } from '@/components/MessagePanel';
import { QELButton } from '@/components/QELButton';
import { QELLoading } from '@/components/QELLoading';
import { QELText } from '@/components/QELText';
import { QELToastMessage, type ToastHandle } from '@/components/QELToastMessage';
import { QELTopNavigation, type TopNavigationProps } from '@/components/QELTopNavigation';
import { screenNames } from '@/config/appConstants';
import { checkAppBrandName } from '@/config/brand';
import { useLoadOnVisit } from '@/hooks/useLoadOnVisit';
import { useNavigations } from '@/hooks/useNavigations';
import { useOnChange } from '@/hooks/useOnChange';
import { useTranslation } from '@/i18n/translate';
import type { IconName } from '@/icons/iconName';
import { PrivacyView } from '@/platform/PrivacyView';
import { analyticsClick } from '@/services/analytics';
import { type ClickKey, clickName } from '@/services/clickNames';
import { qelaccountstyles } from '@/styles/accountMenu';
import { addressListStyles } from '@/styles/address';
import { look } from '@/styles/look';
import { useTheme } from '@/theme/ThemeProvider';
import type { Outcome } from '@/types/outcome';

interface SavedItem {
  id: string;
  icon: IconName;
  /**
   * May be empty: the name is then not drawn, and the label of the edit button leaves it out.
   */
  name: string;
  /**
   * Each line is also its React key, so the lines of one entry have to differ. The first one is
   * part of the edit button's label.
   */
  lines?: readonly string[];
  /**
   * The ids in `lines` belong to the entry's lines by position.
   */
  testIDs?: { name: string; lines: readonly string[] };
}

interface Props {
  title: string;
  items: readonly SavedItem[];
  /** The most entries that the service keeps. */
  maxItems: number;
  /** What the form changes. */
  part: 'address' | 'vehicle';
  /**
   * The entries are not taken from its answer, so a successful load has to reach `items` by way of
   * the caller.
   */
  load: () => Promise<Outcome<unknown>>;
  /** The texts of the add button, and of an empty and a full list. */
  texts: { add: ClickKey; empty: string; full: string };
  emptyIcon: IconName;
  /** Without an id for a new address or car. */
  openForm: (id?: string) => void;
  screenName: string;
  testID?: string;
  /**
   * Contains the ids of the top navigation too, which gets this same object.
   */
  testIDs: TopNavigationProps['testIDs'] & {
    item: string;
    edit: string;
    add: string;
    /** The note below a full list. */
    full?: string;
    /** The page without entries, and its text. */
    empty: string;
    emptyText: string;
  };
}

/** The member's saved addresses or cars. */
export const SavedList = ({ title, items, maxItems, load, texts, openForm, screenName, testIDs, ...props }: Props) => {
  const { theme } = useTheme();
  const styles = addressListStyles(theme);
  const { page, content } = qelaccountstyles(theme);
  const { t } = useTranslation();
  // Added to the list's bottom padding, so that the last row can scroll clear of the system's
  // area: an inset of 34 gives 34 + 24 = 58.
  const { bottom } = useSafeAreaInsets();
  const { backHandler } = useNavigations();
  const toast = useRef<ToastHandle>(null);
  const isEmpty = items.length === 0;
  const { hasLoaded, failure, reload } = useLoadOnVisit(
    async () => {
      const answer = await load();
      // An empty list gets no toast, because until a first load succeeds the panel below shows the
      // failure in full, with a button to try again.
      if (!answer.ok && !isEmpty) toast.current?.toast({ type: 'error', message: answer.message });
      return answer;
    },
    title,
    props.part,
  );

  // scrolls to a new first entry
  const list = useRef<ScrollViewInstance>(null);
  // Undefined for an empty list, when there is no scroll view either, hence the `?.` below. An
  // entry added further down leaves this id as it is and so keeps the scroll position, while
  // removing the first entry changes it and scrolls up as well.
  const firstId = items[0]?.id;
  useOnChange([firstId], () => list.current?.scrollTo({ y: 0, animated: false }));

  // `name` is already the name for analytics, not a text key. Without an `id` the form opens for a
  // new entry.
  const press = (name: string, id?: string) => {
    openForm(id);
    analyticsClick(name, screenName);
  };
  // Used by the button below the list and by the empty page, so both open the same form and report
  // the same click.
  const add = { title: t(texts.add), onPress: () => press(clickName(texts.add)), testID: testIDs.add };
  // Both the visible text and the start of the button's label, which continues with the name and
  // first line so that the rows can be told apart. Empty parts are dropped: 'Edit', '' and '7
  // Quarry Road' give 'Edit, 7 Quarry Road'.
  const edit = t('savedAddressPage.edit');
  // the smoothie brand's empty page has no add button below
  const isSmoothieBrand = checkAppBrandName('pomelin');
  // False in one case, an empty list of the pomelin brand. That includes the time before the first
  // load has finished, as the list is empty then too.
  const hasTitle = !isEmpty || !isSmoothieBrand;
  // The order of the cases matters: known entries win over a failure, and a failure counts only
  // before the first successful load. With a `maxItems` of 8, seven entries are followed by the
  // add button and eight by the text for a full list.
  return (
    <View style={page} testID={props.testID}>
      <QELTopNavigation
        title={hasTitle ? title : undefined}
        leftIcon="arrow-left"
        onIconClick={backHandler}
        testIDs={testIDs}
      />
      <QELToastMessage ref={toast} inFlow />
      {!isEmpty ? (
        <ScrollView ref={list} contentContainerStyle={[content, { paddingBottom: bottom + 24 }]}>
          {items.map(({ id, icon, name, lines = [], testIDs: textIDs }) => (
            <View key={id} style={styles.row} testID={testIDs.item}>
              <Icon name={icon} width={24} height={24} fill={look(theme).ink} />
              <PrivacyView privacy="mask">
                <View style={styles.texts}>
                  {!!name && (
                    <QELText style={styles.name} testID={textIDs?.name}>
                      {name}
                    </QELText>
                  )}
                  {lines.map((line, index) => (
                    <QELText key={line} style={styles.line} testID={textIDs?.lines[index]}>
                      {line}
                    </QELText>
                  ))}
                </View>
              </PrivacyView>
              <Pressable
                role="button"
                aria-label={[edit, name, lines[0]].filter(Boolean).join(', ')}
                onPress={() => press(clickName('savedAddressPage.edit'), id)}
                style={({ pressed }) => [styles.link, pressed && styles.pressed]}
                testID={testIDs.edit}
              >
                <QELText style={styles.linkText}>{edit}</QELText>
              </Pressable>
            </View>
          ))}
          {items.length < maxItems ? (
            <QELButton kind="second" iconName="add-button" {...add} containerStyle={styles.add} />
          ) : (
            <QELText style={styles.note} testID={testIDs.full}>
              {texts.full}
            </QELText>
          )}
        </ScrollView>
      ) : failure && !hasLoaded ? (
        <MessagePanel
          iconName="tomato-splat"
          screen={screenNames.somethingWrong}
          title={failure}
          button={{ title: t('networkError.tryAgain'), onPress: reload }}
        />
      ) : hasLoaded ? (
        <MessagePanel
          iconName={props.emptyIcon}
          title={texts.empty}
          button={{ ...add, iconName: isSmoothieBrand ? undefined : 'add-button' }}
          testID={testIDs.empty}
          testIDs={{ title: testIDs.emptyText }}
        />
      ) : (
        <QELLoading />
      )}
    </View>
  );
};
