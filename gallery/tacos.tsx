/*
 * Shows the taco pack builder and the question sheet that belongs to it. The builder's product is
 * looked up in the menu when the module loads, not on render.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { QELModal } from '@/components/QELModal';
import { QELProductChoice } from '@/screens/product/tacos/QELProductChoice';
import { QELTacosModal } from '@/spare/QELTacosModal';
import { doviksMenu } from '../gateway/menu/doviks';
import { createProductDetail } from '../gateway/menu/productDetail';

/**
 * Searches the dishes of all categories by exact name and takes the first match. If the dish is
 * renamed, detail becomes null.
 */
const pack = doviksMenu.categories.flatMap(({ dishes }) => dishes).find(({ name }) => name === 'Ember Trio');
const detail = pack ? createProductDetail(pack) : null;

/** The page that builds a pack of tacos. Only the grill brand sells tacos. */
const BuilderPage = () => (
  <View style={{ height: 865, margin: -20 }}>
    <QELProductChoice params={{ productId: 'pro-202' }} knownProduct={{}} detail={detail} refresh={() => {}} />
  </View>
);

const QuestionPage = () => {
  const [isVisible, setVisible] = useState(true);
  // All three choices of the sheet just hide it.
  const close = () => setVisible(false);
  return (
    <QELModal
      isVisible={isVisible}
      onClose={close}
      Content={<QELTacosModal changeToBuildFromScratch={close} duplicate={close} onClose={close} />}
    />
  );
};

export const tacoPages = { tacos: BuilderPage, 'sheet-tacos': QuestionPage };
