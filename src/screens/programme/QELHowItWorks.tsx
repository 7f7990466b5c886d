/*
 * Requests the explanation of the rewards programme and renders the copy that the store holds. The
 * page component picks between that copy, a loading sign and an error page. The copy goes down to
 * Explanation, which draws the introduction and hands each entry of the modules to Module. Module
 * draws tiers, sections and a button that opens the terms page with that module's own terms text.
 * Paragraphs splits rich text into text elements and is exported because the terms page uses it
 * too.
 */
import { View } from 'react-native';
import { QELButton } from '@/components/QELButton';
import { QELLoading } from '@/components/QELLoading';
import { QELNetworkError } from '@/components/QELNetworkError';
import { QELText } from '@/components/QELText';
import { navigate } from '@/hooks/rootNavigation';
import { useAppSelector } from '@/hooks/store';
import { useBusyButton } from '@/hooks/useBusyButton';
import { useOnChange } from '@/hooks/useOnChange';
import { useRewards } from '@/hooks/useRewards';
import { useTranslation } from '@/i18n/translate';
import { openExternal } from '@/platform/browser';
import { programmeStyles } from '@/styles/programme';
import { useTheme } from '@/theme/ThemeProvider';
import type { HowItWorks, HowItWorksModule, RichTextNode } from '@/types/content';
import { tID } from '@/utils/testId';
import { extractTextFromRichText } from '@/utils/text';
import { ProgrammePage } from './ProgrammePage';

/** Explains the rewards programme. Shows the device's copy first and then updates it. */
export const QELHowItWorks = () => {
  const { getHowItWorksData } = useRewards();
  // Read from the store and not from the result of the request, so a copy that is already there
  // can be drawn while a newer one is on its way.
  const content = useAppSelector(({ loyaltyReducer }) => loyaltyReducer.howItWorksData);
  const [isLoading, run] = useBusyButton();
  // Serves both the first load and the try-again button, so both go through run and its isLoading
  // flag.
  const load = () => run(getHowItWorksData);
  useOnChange([], load);

  const { t } = useTranslation();
  // The error replaces the page only if there is nothing to show and no request is running. When
  // an update fails but the store has content, that content stays on the screen. This return has
  // to stay below the hooks, which must run in the same order on each render.
  if (!content && !isLoading) return <QELNetworkError onTryAgainPress={load} />;
  return (
    <ProgrammePage
      title={t('statusLearnMore.howItWorks')}
      testID={tID('qelhowitworks/view')}
      testIDs={{ back: tID('qelhowitworks/back'), title: tID('qelhowitworks/howItWorks') }}
    >
      {content ? <Explanation {...content} /> : <QELLoading />}
    </ProgrammePage>
  );
};

/**
 * The description becomes one single text here, unlike the descriptions inside the modules, which
 * Paragraphs splits into separate elements.
 */
const Explanation = ({ subtitle, description, modules }: HowItWorks) => {
  const { theme } = useTheme();
  const styles = programmeStyles(theme);
  return (
    <>
      <QELText style={styles.headline} accessibilityRole="header" testID={tID('qelhowitworks/spendEarn')}>
        {subtitle}
      </QELText>
      <QELText style={styles.intro} testID={tID('qelhowitworks/spendEarnDesc')}>
        {extractTextFromRichText(description)}
      </QELText>
      {modules.map((module, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: titles are optional
        <Module key={index} {...module} />
      ))}
    </>
  );
};

/**
 * The parts appear independently of each other. The first block is left out if there is neither a
 * title nor a tier, so no empty block takes up space. Of a section's calls to action only the
 * first is used, and it gets a button only if it has a deeplink.
 */
const Module = (module: HowItWorksModule) => {
  const { theme } = useTheme();
  const styles = programmeStyles(theme);
  const { title, rewardsTierGroup, sections, termsConditionsTitle, ctas } = module;
  // An empty or absent terms title falls back to the text of the module's first call to action,
  // and the optional chaining covers an empty list. With neither, terms is falsy and the button to
  // the terms page is not drawn.
  const terms = termsConditionsTitle || ctas[0]?.text;
  return (
    <>
      {(!!title || rewardsTierGroup.length > 0) && (
        <View style={styles.block}>
          <Heading testID={tID('qelhowitworks/tiers')}>{title}</Heading>
          {rewardsTierGroup.map(({ badgeVariant, badgeLabel, description }) => {
            // Only 'Primary' keeps the plain badge. A variant that is added later is drawn in gold
            // until it gets a case here.
            const isGold = badgeVariant !== 'Primary';
            return (
              <View key={badgeLabel} style={styles.tier}>
                <View style={[styles.badge, isGold && styles.goldBadge]}>
                  <QELText
                    style={[styles.badgeText, isGold && styles.goldText]}
                    testID={tID('qelhowitworks/rewardsMembers')}
                  >
                    {badgeLabel}
                  </QELText>
                </View>
                <Paragraphs text={description} testID={tID('qelhowitworks/rewards-members-desc')} />
              </View>
            );
          })}
        </View>
      )}
      {sections.map(({ title: heading, description, ctas: [link] }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: titles are optional
        <View key={index} style={styles.block}>
          <Heading testID={tID('qelhowitworks/missing-points')}>{heading}</Heading>
          <Paragraphs text={description} testID={tID('qelhowitworks/missing-points-desc')} />
          {link?.deeplink && (
            <QELButton
              kind="second"
              title={link.text}
              iconName="link-out"
              onPress={() => void openExternal(link.deeplink)}
              testID={tID('qelhowitworks/contact-us')}
            />
          )}
        </View>
      ))}
      {!!terms && (
        <QELButton
          kind="link"
          title={terms}
          onPress={() => navigate('QELTermsAndConditions', { termsConditionsText: module.termsConditionsText })}
          testID={tID('qelhowitworks/termsandcondition-btn')}
        />
      )}
    </>
  );
};

/**
 * Gives no element for an empty title, so callers can pass optional titles unchecked and a screen
 * reader doesn't meet a header without words.
 */
const Heading = ({ children, testID }: { children: string; testID: string }) => {
  const { theme } = useTheme();
  if (!children) return null;
  return (
    <QELText style={programmeStyles(theme).heading} accessibilityRole="header" testID={testID}>
      {children}
    </QELText>
  );
};

interface ParagraphsProps {
  text: RichTextNode;
  /** Each paragraph's test id. */
  testID?: string;
}

/** A text of the content service as paragraphs. */
export const Paragraphs = ({ text, testID }: ParagraphsProps) => {
  const { theme } = useTheme();
  // A bare text node is wrapped in a list and becomes the only paragraph; another node gives one
  // paragraph for each direct child. A node with three children becomes three text elements, and a
  // child without words still keeps its element.
  const paragraphs = text.nodeType === 'text' ? [text] : text.content;
  return paragraphs.map((paragraph, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: several paragraphs can be empty
    <QELText key={index} style={programmeStyles(theme).text} testID={testID}>
      {extractTextFromRichText(paragraph)}
    </QELText>
  ));
};
